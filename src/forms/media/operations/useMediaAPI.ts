/*
 * Gathers what the media operations need from the React context and a flag, and binds it to one
 * field. Both results are memoised, so the API stays the same object from one render to the next
 * until the actions, the client, the flag or the field name changes.
 */
import { useMemo } from 'react'
import { Logger } from '#/core/context/Logger'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { photoAccess } from '../device/photoAccess'
import { useMediaActions } from '../store/mediaContexts'
import { MediaAPI } from './MediaAPI'
import type { MediaDependencies } from './MediaDependencies'

export function useMediaDependencies(): MediaDependencies {
  const actions = useMediaActions()
  const apiClient = useApiClient()
  const imageEditorFF = useIsFlagEnabled('MOB_PHOTO_EDITOR')
  return useMemo(
    () => ({ actions, apiClient, imageEditorFF, device: photoAccess, logger: Logger().extend('MediaAPI') }),
    [actions, apiClient, imageEditorFF],
  )
}

export function useMediaAPI(fieldName: string): MediaAPI {
  const dependencies = useMediaDependencies()
  return useMemo(() => MediaAPI(dependencies, fieldName), [dependencies, fieldName])
}
