import { yupResolver } from '@hookform/resolvers/yup'
import { useEffect, useEffectEvent, useState } from 'react'
import { type Resolver, useForm, useWatch } from 'react-hook-form'
import { object } from 'yup'
import { numberSchema, stringSchema } from '#/core/forms/schemas'
import type { Item } from '#/model/item/Item'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { buildFormValues, buildFormValuesFromSaleToEdit, type SaleEntries } from './buildFormValues'

export type SaleForm = { markAsSold: SaleEntries }

export const PLACE = 'markAsSold.saleRecord.marketplace'

const schema = object({
  markAsSold: object({
    saleRecord: object({ marketplace: stringSchema.required().label('Marketplace') }),
    quantitySold: numberSchema
      .required()
      .min(1, ({ label }) => `${label} must be at least 1`)
      .label('Quantity'),
    dateSold: stringSchema.required().label('Date sold'),
  }),
})

// The schema names only the values that have a rule; `raw` hands on all of them, as they were entered.
const resolver = yupResolver(schema, undefined, { raw: true }) as unknown as Resolver<SaleForm>

/** The values are built once for an item and a place, so that neither a failed save nor a new version wipes them. */
export function useMarkAsSoldForm(item: Item, place: string | undefined, sale: SaleRecord | undefined) {
  const [defaultValues] = useState(() => ({
    markAsSold: sale?.id ? buildFormValuesFromSaleToEdit(item, sale, place) : buildFormValues(item, place),
  }))
  const form = useForm<SaleForm>({
    resolver,
    defaultValues,
    reValidateMode: 'onSubmit',
    shouldFocusError: false,
  })
  const { control, getValues, setValue, reset } = form
  const chosen = useWatch({ control, name: PLACE })

  const followPlace = useEffectEvent((marketplaceID: string) => {
    if (marketplaceID === getValues('markAsSold.marketplaceID')) return
    if (sale?.id) setValue('markAsSold.marketplaceID', marketplaceID)
    else reset({ markAsSold: buildFormValues(item, marketplaceID) })
  })
  useEffect(() => {
    if (chosen) followPlace(chosen)
  }, [chosen])

  return form
}
