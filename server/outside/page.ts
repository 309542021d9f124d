import { html } from 'hono/html'

type Html = ReturnType<typeof html>

/** A page for somebody outside the app, with what is there for them, such as a form for each question of its users. */
export const outsidePage = (title: string, entries: Html[], nothing: string) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title}</title>
      <style>
        body {
          max-width: 480px;
          margin: 0 auto;
          padding: 12px;
          font:
            14px/1.6 system-ui,
            sans-serif;
        }
        h1 ~ * {
          padding: 12px 0;
          border-top: 1px solid #ddd;
        }
      </style>
      <h1>${title}</h1>
      ${entries} ${entries.length ? '' : nothing}
    </html>`
