import type { PropsWithChildren } from 'react'
import { FormProvider, useForm } from 'react-hook-form'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import { ItemStoreProvider } from '#/item/store/ItemStoreProvider'
import type { ItemFormData } from '#/item/store/itemSelectors'
import { ItemEffects } from './ItemEffects'

/** One item's store, its one form, and a popup sheet whose views can reach both. */
export function ItemProvider({ children }: PropsWithChildren) {
  const form = useForm<ItemFormData>({ mode: 'onSubmit', reValidateMode: 'onSubmit' })

  return (
    <ItemStoreProvider>
      <FormProvider {...form}>
        <PopupProvider>
          {children}
          <ItemEffects />
        </PopupProvider>
      </FormProvider>
    </ItemStoreProvider>
  )
}
