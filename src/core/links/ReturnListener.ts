/** How a page that was opened outside the app reports back. */
export interface ReturnListener {
  /** Any link of the app's own scheme. Whoever sent it, its text is outside input. */
  onLink(link: string): void
  /** The seller closed the page before it sent a link. Only a browser can tell. */
  onClosed?(): void
}
