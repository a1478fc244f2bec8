import type { AxiosInstance } from 'axios'
import { sharedContext, sharedTypes } from './sharedContext'

declare module './sharedContext' {
  interface SharedServices {
    APIClient: AxiosInstance
  }
}

/** The web API client, for code outside React. */
export const APIClient = sharedContext.resolve(sharedTypes.APIClient)
