import { IS_PROD_ENV } from './buildSettings'
import { localAddress } from './localAddress'

const relayOrigin = IS_PROD_ENV ? '' : localAddress('sites')

/**
 * Where the browser build hands over its marketplace requests; in production, by default, to the server
 * of its own page. Phones do not use it.
 */
export const MARKETPLACE_RELAY_URL = process.env.EXPO_PUBLIC_MARKETPLACE_RELAY_URL ?? `${relayOrigin}/relay`
