import { loadDataClients } from '#/core/firebase/loadDataClients'
import { laterPart } from '#/core/parts/laterPart'
import { remembersProfile } from '#/core/session/account/rememberedProfile'
import { getDefaultStorage } from '#/core/storage/getStorage'

/** Most of the app lies behind this import, and the log-in screen waits for none of it. */
export const signedInPart = laterPart(() => import('./AuthStackContainer'))

/** The downloads need not wait for the account to be confirmed. Whoever needs one that failed asks again. */
export function fetchForRememberedSeller(): void {
  if (remembersProfile(getDefaultStorage())) Promise.allSettled([loadDataClients(), signedInPart.load()])
}
