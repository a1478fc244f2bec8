import { doc, type Firestore, getDoc } from 'firebase/firestore'
import { Logger } from '#/core/context/Logger'

export async function fetchMobileConstants(firestore: Firestore): Promise<{ minRequiredVersion?: string }> {
  const constants = (await getDoc(doc(firestore, 'config', 'mobileConstants'))).data()
  if (!constants) return {}
  Logger().extend('MobileConstants').info('Fetched mobile constants', constants)
  return { minRequiredVersion: constants.minRequiredVersion }
}
