import { localAddress } from './localAddress'

/** Where the browser build hands over its marketplace requests. Phones do not use it. */
export const MARKETPLACE_RELAY_URL =
  process.env.EXPO_PUBLIC_MARKETPLACE_RELAY_URL ?? `${localAddress('sites')}/relay`
