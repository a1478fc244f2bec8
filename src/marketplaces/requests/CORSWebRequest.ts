import { sharedContext, sharedTypes } from '#/core/context/sharedContext'
import type { SendRequest } from './getCookeWebRequest'

declare module '#/core/context/sharedContext' {
  interface SharedServices {
    WebRequest: SendRequest
  }
}

/** The shared marketplace request, which brings the stored Poshmark or Mercari session by itself. */
export const CORSWebRequest = sharedContext.resolve(sharedTypes.WebRequest)
