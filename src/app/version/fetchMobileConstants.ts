/*
 * Reads one Firestore document and passes on its minimum version alone; the clients are picked up
 * without waiting, so they have to be loaded beforehand.
 */
import type { Firestore } from 'firebase/firestore'
import { Logger } from '#/core/context/Logger'
import { getDataClients } from '#/core/firebase/loadDataClients'

export async function fetchMobileConstants(firestore: Firestore): Promise<{ minRequiredVersion?: string }> {
  const { doc, getDoc } = getDataClients()
  const constants = (await getDoc(doc(firestore, 'config', 'mobileConstants'))).data()
  // `data()` is undefined for a document that does not exist. The empty result then sets no
  // minimum.
  if (!constants) return {}
  Logger().extend('MobileConstants').info('Fetched mobile constants', constants)
  return { minRequiredVersion: constants.minRequiredVersion }
}
