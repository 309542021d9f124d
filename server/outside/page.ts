import { html } from 'hono/html'

type Html = ReturnType<typeof html>

/** A page on which somebody outside the app answers what its users ask for: a form for each question. */
export const questionsPage = (title: string, forms: Html[], nothing: string) =>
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
        form {
          padding: 12px 0;
          border-top: 1px solid #ddd;
        }
      </style>
      <h1>${title}</h1>
      ${forms} ${forms.length ? '' : nothing}
    </html>`
