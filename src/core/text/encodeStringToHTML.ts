/*
 * Turns plain text into HTML. Breaks are replaced last, since encoding would escape their tags.
 */
import { encode } from 'html-entities'

export function encodeStringToHTML(text: string): string {
  return encode(text.trim()).replace(/\r\n|\r|\n/g, '<br />')
}
