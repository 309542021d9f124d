/*
 * Serves a page that passes for a camera's live view: a still picture that sways slowly, with a
 * running clock over it. cameraAddress builds the path that playCameras answers.
 */
import type { Hono } from 'hono'

/** Where a camera shows what it sees. */
export const cameraAddress = (view: string) => `/outside/camera/${view}`

/** Plays the live pages that cameras have at their maker's. */
export function playCameras(app: Hono) {
  // The router hands over the parameter decoded, so it is encoded again before it enters the page.
  // A double quote, for instance, becomes %22 and can't end the src attribute.
  app.get('/outside/camera/:view', ({ req, html }) => html(livePage(encodeURIComponent(req.param('view')))))
}

/**
 * The Swedish locale makes the clock show year, month and day in that order, with hyphens.
 */
const livePage = (view: string) => `<!doctype html>
<html lang="zh-CN">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>实时画面</title>
<style>
  body { display: grid; place-items: center; height: 100vh; margin: 0; background: #000; color: #fff; font: 14px system-ui, sans-serif }
  figure { position: relative; overflow: hidden; width: 100%; margin: 0 }
  img { display: block; width: 100%; animation: sway 12s ease-in-out infinite alternate }
  time, b { position: absolute; bottom: 10px; text-shadow: 0 0 4px #000 }
  time { left: 12px }
  b { right: 12px; color: #ff5a4f }
  @keyframes sway { from { transform: scale(1.06) translateX(-1.5%) } to { transform: scale(1.06) translateX(1.5%) } }
</style>
<figure>
  <img src="/platform/files/equipment-${view}.jpg" alt="">
  <time></time><b>● 直播</b>
</figure>
<script>
  const tick = () => (document.querySelector('time').textContent = new Date().toLocaleString('sv-SE'))
  tick()
  setInterval(tick, 1000)
</script>
</html>`
