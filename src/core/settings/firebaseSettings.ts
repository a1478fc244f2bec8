import type { FirebaseOptions } from 'firebase/app'
import { ports } from './localAddress'
import type { RegionId } from './regions'

export const LOCAL_PROJECT_ID = 'tralix-local'

interface FirebaseSettings {
  options: FirebaseOptions
  /** The port of the region's documents, while the local back end stands in for the hosted project. */
  localDocumentsPort?: number
}

/** A hosted project is named by its web configuration, as JSON text. */
function settingsOf(region: RegionId, hostedProject: string | undefined, localDocumentsPort: number) {
  if (hostedProject) return { options: JSON.parse(hostedProject) }
  return { options: { apiKey: region, projectId: LOCAL_PROJECT_ID, appId: '1:1:web:1' }, localDocumentsPort }
}

export const firebaseSettings: Record<RegionId, FirebaseSettings> = {
  us: settingsOf('us', process.env.EXPO_PUBLIC_FIREBASE_US, ports.documentsUs),
  eu: settingsOf('eu', process.env.EXPO_PUBLIC_FIREBASE_EU, ports.documentsEu),
}
