/*
 * Opens a page in a pop-up and hands the text that it posts to the registered listeners. The watch
 * on a window ends with its first accepted message or with its closing, whichever comes first.
 */
import { TralixError } from '#/core/errors/TralixError'
import type { ReturnListener } from './ReturnListener'

const CLOSED_CHECK_MS = 300

const listeners = new Set<ReturnListener>()
let lastOpened: Window | undefined

/** A browser cannot open the app's own links, so the page, in a second window, posts the link's text. */
export async function openReturningPage(url: string): Promise<void> {
  const page = window.open(url, '_blank', 'popup,width=440,height=760')
  if (!page) throw new TralixError('Your browser blocked the window. Please allow pop-ups and try again.')
  lastOpened = page

  const onMessage = ({ source, origin, data }: MessageEvent<unknown>) => {
    // The window may have moved on to another site, hence the origin check beside the source. A
    // message that fails is ignored and the watch goes on.
    if (source !== page || origin !== new URL(url).origin || typeof data !== 'string') return
    stopWatching()
    page.close()
    // Loops over a copy, because a listener may remove itself or add another while it is called.
    for (const listener of [...listeners]) listener.onLink(data)
  }
  const closedCheck = setInterval(() => {
    if (!page.closed) return
    stopWatching()
    // The closing of an older window is not reported once a newer one has been opened.
    if (page === lastOpened) for (const listener of [...listeners]) listener.onClosed?.()
  }, CLOSED_CHECK_MS)
  const stopWatching = () => {
    clearInterval(closedCheck)
    window.removeEventListener('message', onMessage)
  }
  window.addEventListener('message', onMessage)
}

export function listenToAppLinks(listener: ReturnListener): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
