import { useLayoutEffect } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { Logger } from '#/core/context/Logger'
import { useItemState } from '#/item/store/itemContexts'
import { asPhotos } from '#/model/images/photoLists'
import { useMediaAPI } from '../operations/useMediaAPI'
import { useMediaState } from '../store/mediaContexts'

/** Fills the field from the form when it is first shown. From then on the two are kept in step. */
export function useInitializeMediaField(name: string) {
  const { getValues } = useFormContext()
  const { status: itemStatus, item } = useItemState()
  const { initialize } = useMediaAPI(name)
  const isDue = useMediaState(name).status === 'idle' && itemStatus !== 'idle' && itemStatus !== 'loading'

  useLayoutEffect(() => {
    if (!isDue) return
    // An empty list is a list too: the seller may just have deleted the stored photos.
    const images = asPhotos([getValues(name), get(item, name)].find(Array.isArray))
    Logger().debug(`Initializing media field: ${name}`, { count: images.length })
    initialize(images)
  }, [isDue, name, item, getValues, initialize])
}
