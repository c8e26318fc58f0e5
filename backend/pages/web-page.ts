import { html, raw } from 'hono/html'

interface WebPage {
  title: string
  /** Made with hono's `html`, which escapes what is put in. */
  body: ReturnType<typeof html>
}

/** The frame of the few web pages that the application opens beside itself: the bank's, the identity check's. */
export function webPage({ title, body }: WebPage) {
  return html`<!doctype html>
    <html lang="fa" dir="rtl">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <link rel="icon" href="data:," />
        <style>
          ${raw(styleSheet)}
        </style>
      </head>
      <body>
        <main>${body}</main>
        <script>
          ${raw(pageScript)}
        </script>
      </body>
    </html>`
}

const styleSheet = `
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #eef1f4; color: #18212b;
    font: 16px/1.8 Vazirmatn, system-ui, sans-serif; }
  main { box-sizing: border-box; width: min(100% - 32px, 400px); padding: 28px 24px; border-radius: 20px;
    background: #fff; box-shadow: 0 12px 40px #18212b1f; text-align: center; }
  h1 { margin: 0 0 4px; font-size: 20px; }
  p { margin: 0 0 20px; color: #5a6775; }
  strong { display: block; margin: 0 0 24px; font-size: 28px; }
  button { display: block; width: 100%; min-height: 48px; margin-top: 10px; border: 1px solid #d5dbe1;
    border-radius: 12px; background: #fff; color: inherit; font: inherit; cursor: pointer; }
  button:first-of-type { border-color: #0a7d55; background: #0a7d55; color: #fff; font-weight: 700; }`

/** A button's name is the answer: it is sent to the page's own address, then the page closes. */
const pageScript = `
  for (const button of document.querySelectorAll('button')) {
    button.onclick = async () => {
      if (button.name) await fetch(location.pathname + '/' + button.name, { method: 'POST' })
      document.querySelector('main').textContent = 'به برنامهٔ وارنلو برگردید.'
      close()
    }
  }`
