/*
 * Runs a face check in three steps and plays the outside service that decides it. A signed-in user
 * first gets two fresh tokens for a check that has not passed. The outside page then marks the
 * check as passed or leaves it, and sends the browser on to one of two addresses. Last, the user
 * hands both tokens back, which uses up the check and sets the user's real-name flag. The record
 * in store.faceChecks links the three steps.
 */
import { randomUUID } from 'node:crypto'
import type { Hono } from 'hono'
import type { FaceCheckTokens } from '@/features/account/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'

export const faceChecks: Calls = ({ on, store }) => {
  on('GET api/baiDuAI/getVerifyToken', ({ user }): FaceCheckTokens => {
    const { verifyToken, accessToken } = store.faceChecks.put({
      verifyToken: randomUUID(),
      accessToken: randomUUID(),
      userId: user.id,
      isPassed: false,
    })
    return { verifyToken, accessToken }
  })

  on<Partial<FaceCheckTokens>>('POST api/baiDuAI/saveResult', ({ body, user }) => {
    const { verifyToken, accessToken } = body
    // All four fields must match, so tokens of another user's check, or of one that has not
    // passed, are refused.
    const check = store.faceChecks.find({ verifyToken, accessToken, userId: user.id, isPassed: true })
    if (!check) throw new Refusal('人脸识别未通过，请重新认证')
    // Removing the record makes the tokens count once: a second saveResult with them finds nothing
    // and is refused.
    store.faceChecks.remove(check.verifyToken)
    user.isRealNameCheck = 1
  })
}

/** Plays the pages of the outside face service. Who looks into the camera decides there what it sees. */
export function playFaceService(app: Hono, store: Store) {
  app.get('/outside/face/print/', ({ html }) => html(page))

  app.post('/outside/face/print/', async ({ req, redirect }) => {
    const { seen } = await req.parseBody()
    const check = store.faceChecks.find({ verifyToken: req.query('token') ?? '' })
    const isPassed = !!check && seen === 'owner'
    if (isPassed) check.isPassed = true
    // Status 303 makes the browser fetch the next address with GET after this POST.
    return redirect(req.query(isPassed ? 'successUrl' : 'failedUrl') ?? '', 303)
  })
}

/**
 * The form has no action, so it posts to the page's own address and keeps the token and both
 * return addresses in the query.
 */
const page = `<!doctype html>
<html lang="zh-CN">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>人脸识别</title>
<style>
  body { margin: 0; padding: 48px 24px; color: #333; font: 14px/1.5 system-ui, sans-serif; text-align: center }
  svg { width: 200px; border-radius: 50%; background: #e8f6f3 }
  p { margin: 24px 0; color: #666 }
  button { width: 100%; height: 44px; margin-bottom: 12px; border: 1px solid #08a283; border-radius: 8px; background: #fff; color: #08a283; font-size: 16px }
  button:first-of-type { background: #08a283; color: #fff }
</style>
<svg viewBox="0 0 100 100" fill="#08a283"><circle cx="50" cy="40" r="17"/><path d="M18 100a32 32 0 0 1 64 0z"/></svg>
<p>这里模拟人脸识别服务，请选择识别结果</p>
<form method="post">
  <button name="seen" value="owner">识别成功</button>
  <button name="seen" value="nobody">识别失败</button>
</form>
</html>`
