import type { PropsWithChildren } from 'react'
import { FormProvider, useForm } from 'react-hook-form'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { ItemActionsContext, ItemStateContext } from '#/item/store/itemContexts'
import type { ItemFormData } from '#/item/store/itemSelectors'
import { getInitialState, slice } from '#/item/store/itemState'
import { ItemEffects } from './ItemEffects'

/** One item's store, its one form, and a popup sheet whose views can reach both. */
export function ItemProvider({ children }: PropsWithChildren) {
  const form = useForm<ItemFormData>({ mode: 'onSubmit', reValidateMode: 'onSubmit' })

  return (
    <BaseTralixProvider
      slice={slice}
      initialState={getInitialState()}
      StateContext={ItemStateContext}
      ActionsContext={ItemActionsContext}
    >
      <FormProvider {...form}>
        <PopupProvider>
          {children}
          <ItemEffects />
        </PopupProvider>
      </FormProvider>
    </BaseTralixProvider>
  )
}
