import { useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { SizeCopies } from '#/forms/size/SizeCopies'
import { useItemAPI } from '#/item/useItemAPI'
import { useOverrideAllFields } from './copies/useOverrideAllFields'
import { useIsFormReady } from './form/useFormFollowsItem'
import { useLoadAttempt } from './form/useLoadAttempt'
import { useItemPhotos } from './photos/useItemPhotos'

/** What works on the form's values. It starts afresh for each item, once the form holds it. */
function FormEffects() {
  useOverrideAllFields()
  useItemPhotos()
  return <SizeCopies />
}

/**
 * What goes on during a visit to the editor. The item stays open until the tab is left or shows another
 * one: a screen that merely covers the tab must not cost the seller's edits.
 */
export function ItemViewEffects({ itemID }: { itemID: string }) {
  const itemAPI = useItemAPI()
  const { attempt } = useLoadAttempt()

  useEffect(() => {
    const logger = Logger().extend('ItemViewEffects')
    logger.debug('Item ID change', { itemID, attempt })
    const stopListening = itemAPI.initialize(itemID)

    return () => {
      logger.debug('Resetting item status')
      itemAPI.reset()
      stopListening()
    }
  }, [itemAPI, itemID, attempt])

  return useIsFormReady() ? <FormEffects /> : null
}
