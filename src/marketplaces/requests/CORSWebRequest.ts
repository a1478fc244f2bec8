import { sharedContext, sharedTypes } from '#/core/context/sharedContext'
import type { SendRequest } from './getCookeWebRequest'

declare module '#/core/context/sharedContext' {
  interface SharedServices {
    WebRequest: SendRequest
  }
}

/** For an operation that was handed no session, as before the connections are loaded: it brings the stored one. */
export const CORSWebRequest = sharedContext.resolve(sharedTypes.WebRequest)
