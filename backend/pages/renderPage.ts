/*
 * Builds the HTML pages of the local sites around content that the callers provide. `renderPage`
 * adds the head, the styles and the brand's header, and `renderNotice` uses it for a page with a
 * heading and one text. Plain strings put into an `html` template are escaped, while content that
 * is already `Html` goes in as markup.
 */
import { html, raw } from 'hono/html'

export type Html = ReturnType<typeof html>

/** Whose page it is. White text must be readable on the colour. */
export interface Brand {
  name: string
  /**
   * Any CSS colour. It becomes `--brand`, which colours the header, the links and the buttons.
   */
  colour: string
}

/**
 * Goes into the page unescaped, so it must stay fixed text. The first photo fills a row of its own
 * and the others stand in threes: seven photos make one large and two rows of small ones. The rule
 * for `[hidden]` is needed because `display: grid` on a section or form would otherwise outdo the
 * browser's own hiding.
 */
const STYLE = `
* { box-sizing: border-box }
body { margin: 0; background: #f3f3f3; color: #161a22; font: 15px/22px Roboto, system-ui, sans-serif }
header { padding: 16px; background: var(--brand); color: #fff; font-size: 20px; font-weight: 700 }
header a { color: inherit; text-decoration: none }
header small { float: right; font-size: 12px; font-weight: 400 }
main { max-width: 480px; margin: 16px auto; padding: 0 16px }
section, form { display: grid; gap: 16px; margin-bottom: 16px; padding: 20px 16px; background: #fff; border-radius: 8px }
h1, h2, p, ul, dl, dd { margin: 0 }
h1 { font-size: 20px; line-height: 26px }
h2 { font-size: 16px }
a { color: var(--brand) }
label { display: grid; gap: 6px; font-weight: 700 }
label.tick { display: flex; gap: 12px; align-items: center; font-weight: 400 }
input { min-height: 48px; padding: 0 12px; border: 1px solid #8b8b90; border-radius: 4px; font: inherit; font-weight: 400 }
input[type=checkbox] { flex: none; width: 24px; min-height: 24px; margin: 0; accent-color: var(--brand) }
button, .button { padding: 12px 16px; border: 1px solid var(--brand); border-radius: 8px; background: var(--brand);
  color: #fff; font: inherit; font-weight: 700; text-align: center; text-decoration: none; cursor: pointer }
button.quiet { background: #fff; color: var(--brand) }
dl { display: grid; grid-template-columns: fit-content(50%) 1fr; gap: 8px 16px }
dt, .hint { color: #5a5a5f }
dd { text-align: right; overflow-wrap: anywhere }
.hint { font-size: 13px; line-height: 18px }
.text { white-space: pre-wrap }
.photos { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px }
.photos img { width: 100%; aspect-ratio: 1; object-fit: cover; border-radius: 4px }
.photos img:first-child { grid-column: 1 / -1 }
[role=alert] { padding: 12px; border-radius: 6px; background: #ffe4e2; color: #7c1212 }
[hidden] { display: none }
`

/** The document around every page that the local back end serves to people. */
export function renderPage(brand: Brand, title: string, content: Html): Html {
  // The doctype must come first, or browsers fall back to quirks mode. The empty `data:` icon
  // spares a request for a favicon, and the referrer rule keeps the page's address from being sent
  // to other origins.
  return html`<!doctype html>
    <html lang="en" style="--brand: ${brand.colour}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <meta name="referrer" content="same-origin" />
        <link rel="icon" href="data:," />
        <title>${title} | ${brand.name}</title>
        <style>${raw(STYLE)}</style>
      </head>
      <body>
        <header><a href="/">${brand.name}</a> <small>Local test site</small></header>
        <main>${content}</main>
      </body>
    </html>`
}

/** A page that says one thing. */
export function renderNotice(brand: Brand, title: string, text: string): Html {
  // The title serves twice, in the browser's tab and as the heading. Both arguments are plain
  // strings, so markup in them is shown as text.
  return renderPage(brand, title, html`<section><h1>${title}</h1><p>${text}</p></section>`)
}
