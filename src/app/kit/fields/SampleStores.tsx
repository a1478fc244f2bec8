/*
 * Wraps the sample form in the contexts its fields read: an item state, sizes, category specifics,
 * media and the marketplace providers. It must itself stand inside a FormProvider, because
 * PhotosFollowForm takes the form from context to tie it to the media store.
 */
import { type ReactNode, useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { MarketplaceFormProviders } from '#/forms/marketplaces/MarketplaceFormProviders'
import { MediaProvider } from '#/forms/media/MediaProvider'
import { useMediaStore } from '#/forms/media/store/mediaContexts'
import { connectFormToMedia } from '#/forms/media/sync/syncPhotos'
import { SizeCopies } from '#/forms/size/SizeCopies'
import { SizesProvider } from '#/forms/size/SizesProvider'
import { CategorySpecificsProvider } from '#/forms/specifics/store/categorySpecificsStore'
import { ItemStateContext } from '#/item/store/itemContexts'
import type { ItemState } from '#/item/store/itemState'

/**
 * Kept outside the component so that the context value is the same object on each render and does
 * not make its readers render again.
 */
const NEW_ITEM: ItemState = { status: 'new' }

/**
 * Renders nothing; it is a component only so that it can sit below MediaProvider and reach the
 * store from there.
 */
function PhotosFollowForm() {
  const { control, getValues, setValue, getFieldState, clearErrors, subscribe } = useFormContext()
  const store = useMediaStore()
  // What connectFormToMedia returns is React's cleanup for the effect. The form's functions are
  // listed singly, so the connection is made anew only when one of them or the store changes, not
  // whenever the surrounding form object does.
  useEffect(
    () => connectFormToMedia({ control, getValues, setValue, getFieldState, clearErrors, subscribe }, store),
    [control, getValues, setValue, getFieldState, clearErrors, subscribe, store],
  )
  return null
}

/** What the item editor gives the fields that hold more than a value of the form. */
export function SampleStores({ children }: { children: ReactNode }) {
  return (
    <ItemStateContext value={NEW_ITEM}>
      <SizesProvider>
        <CategorySpecificsProvider>
          <MediaProvider>
            <SizeCopies />
            <PhotosFollowForm />
            <MarketplaceFormProviders>{children}</MarketplaceFormProviders>
          </MediaProvider>
        </CategorySpecificsProvider>
      </SizesProvider>
    </ItemStateContext>
  )
}
