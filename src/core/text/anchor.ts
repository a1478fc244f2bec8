const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`)

/** A link inside a message. Messages are stored with the item, where the web app shows them as HTML. */
export function anchor(href: string, text: string, rel = 'noopener noreferrer'): string {
  return `<a href="${escapeHtml(href)}" target="_blank" rel="${rel}">${escapeHtml(text)}</a>`
}
