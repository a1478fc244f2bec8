import { TralixError } from '#/core/errors/TralixError'
import { listenToAppLinks } from '#/core/links/appLinks'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { UserDismissedConnectionFlowError } from '../../errors'
import { APP_LINK_CONNECT_FAILED, APP_LINK_CONNECT_SUCCESS } from '../../webApp/connectLinks'
import { resolveOrTimeout, TimedOutError } from './resolveOrTimeout'

const APP_LINK_TIMEOUT_MS = 180_000

/** Resolves when the web app reports that the marketplace is connected. */
export async function awaitConnectLink(marketplace: string): Promise<void> {
  try {
    await resolveOrTimeout(() => listenForOutcome(marketplace), APP_LINK_TIMEOUT_MS)
  } catch (error) {
    if (!(error instanceof TimedOutError)) throw error
    const message = `The ${marketplaceNames(marketplace)} log-in ran out of time. Please try to connect again.`
    throw TralixError.fromError(error, message)
  }
}

function listenForOutcome(marketplace: string) {
  let stopListening: () => void
  const promise = new Promise<void>((resolve, reject) => {
    stopListening = listenToAppLinks({
      onLink(link) {
        if (link.startsWith(APP_LINK_CONNECT_SUCCESS)) resolve()
        else if (link.startsWith(APP_LINK_CONNECT_FAILED)) reject(new TralixError(errorTextOf(link)))
      },
      onClosed: () => reject(new UserDismissedConnectionFlowError({ marketplace })),
    })
  })
  return { promise, cleanup: () => stopListening() }
}

/** Any app or page can send such a link, and alerts make anchors tappable: the text loses its markup here. */
function errorTextOf(link: string): string {
  return decodeOrKeep(link.slice(APP_LINK_CONNECT_FAILED.length)).replace(/<[^>]*>/g, '')
}

function decodeOrKeep(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
