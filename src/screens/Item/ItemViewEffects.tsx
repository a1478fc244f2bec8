import { useLayoutEffect } from 'react'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useMultiQuantityLabel } from '#/forms/fields/labels/useMultiQuantityLabel'
import { useItemAPI } from '#/item/useItemAPI'
import { MarketplaceCopies } from './copies/MarketplaceCopies'
import { followItem } from './followItem'
import { useIsFormReady } from './form/useFormFollowsItem'
import { useLoadAttempt } from './form/useLoadAttempt'
import { useItemPhotos } from './photos/useItemPhotos'
import { useTemplateStep } from './templates/useTemplateStep'

/** What works on the form's values. It starts afresh for each item and template, once the form holds it. */
function FormEffects() {
  useItemPhotos()
  useMultiQuantityLabel(useIsFlagEnabled('MULTI_QUANTITY_ITEMS'))
  return <MarketplaceCopies />
}

/**
 * What goes on during a visit to the editor. The item stays open until the tab is left or shows another
 * one: a screen that merely covers the tab must not cost the seller's edits.
 */
export function ItemViewEffects({ itemID, templateID }: { itemID: string; templateID?: string }) {
  const itemAPI = useItemAPI()
  const { attempt } = useLoadAttempt()
  const awaitsTemplate = useTemplateStep(itemID === 'new' ? templateID : undefined)

  // The document is asked for before the first frame is painted.
  useLayoutEffect(() => followItem(itemAPI, itemID, attempt), [itemAPI, itemID, attempt])

  return useIsFormReady() && !awaitsTemplate ? <FormEffects /> : null
}
