interface TextPiece {
  /** Where the piece begins in the message. */
  start: number
  text: string
  link?: string
}

const WEB_ANCHOR = /<a\s(?:[^<>]*?\s)?href=(["'])(https?:\/\/(?:(?!\1)[^\s<>])+)\1[^<>]*>(.*?)<\/a>/gis

// Enough for addresses. The full table of entities is too large for the log-in screen, which shows alerts.
const decode = (html: string) =>
  html.replace(/&(?:amp|#(\d{1,4}));/g, (_, code?: string) =>
    code ? String.fromCharCode(Number(code)) : '&',
  )

/** Messages come from marketplaces too: only anchors to web addresses count, any other markup stays text. */
export function splitAtLinks(message: string): TextPiece[] {
  const pieces: TextPiece[] = []
  let start = 0
  for (const { 0: anchor, 2: link = '', 3: text, index } of message.matchAll(WEB_ANCHOR)) {
    pieces.push({ start, text: message.slice(start, index) })
    pieces.push({ start: index, text: decode(text || link), link: decode(link) })
    start = index + anchor.length
  }
  pieces.push({ start, text: message.slice(start) })
  return pieces.filter(({ text }) => text)
}
