import type { AxiosInstance } from 'axios'
import type { AppLogger } from '#/core/logging/createLogger'
import type { DevicePhotos } from '../device/DevicePhotos'
import type { MediaActions } from '../store/createMediaStore'

export interface MediaDependencies {
  actions: MediaActions
  apiClient: AxiosInstance
  device: DevicePhotos
  logger: AppLogger
  /** With the app's own editor, the picker's crop step is left out. */
  imageEditorFF: boolean
}
