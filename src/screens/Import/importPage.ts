import { openLink } from '#/components/messages/openLink'
import { fieldOf } from '#/core/errors/clientErrors'
import { TRALIX_WEBAPP_HOST } from '#/core/settings/webApp'

// What the app and the web app's import page have agreed on.

export const IMPORT_PAGE_PATH = '/import-mobile'

const MESSAGE_TYPES = ['connect-marketplaces', 'import-finished'] as const

export type ImportMessageType = (typeof MESSAGE_TYPES)[number]

const WEB_APP_ORIGIN = new URL(TRALIX_WEBAPP_HOST).origin

// The slash matters: another host's name may begin with the web app's.
const isOnWebApp = (address: string) => `${address}/`.startsWith(`${WEB_APP_ORIGIN}/`)

/** Nothing for a message that is unreadable, unknown or from another site. */
export function readImportMessage(text: string, pageAddress: string): ImportMessageType | undefined {
  if (!isOnWebApp(pageAddress)) return undefined
  try {
    const type = fieldOf(JSON.parse(text), 'type')
    return MESSAGE_TYPES.find((known) => known === type)
  } catch {
    return undefined
  }
}

/** The view is signed in, so only the web app loads inside it. Web and app links open outside; the rest is dropped. */
export function admitAddress(address: string): boolean {
  if (isOnWebApp(address)) return true
  if (/^(https|tralix):\/\//i.test(address)) openLink(address)
  return false
}
