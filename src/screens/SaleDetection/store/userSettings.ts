// The settings that the web API keeps. The session's settings are a document of their own.
import type { AxiosInstance } from 'axios'
import { handleException } from '#/core/errors/handleException'
import type { SaleDetectionSwitches } from '#/model/saleDetection'

const USER_SETTINGS_ENDPOINT = '/api/user/settings'

interface Settings {
  saleDetection?: SaleDetectionSwitches
}

export async function getUserSettings(client: AxiosInstance): Promise<Settings> {
  return (await client.get<Settings>(USER_SETTINGS_ENDPOINT)).data
}

/** What is given is merged into the stored settings. */
export async function updateUserSettings(client: AxiosInstance, settings: Settings): Promise<Settings> {
  try {
    return (await client.put<Settings>(USER_SETTINGS_ENDPOINT, settings)).data
  } catch (error) {
    throw handleException(error, 'Error while updating user settings')
  }
}
