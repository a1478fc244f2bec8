import { array, boolean, type InferType, number, object, string } from 'yup'
import { toNumber } from '#/core/numbers/toNumber'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { type CategorySpecific, NA_SCALE } from '#/model/taxonomy/categorySpecifics'
import { defineOperation } from './graphQL'

/** The key and the identifier of the size field. */
export const SIZE_FIELD = 'Size'

const choice = object({ id: string().required(), name: string().required(), opensFields: boolean() })

const itemField = object({
  id: string().required(),
  name: string().required(),
  required: boolean(),
  maxValues: number().default(1),
  values: array(choice).default([]),
})

export type ItemField = InferType<typeof itemField>

const itemFields = object({ itemFields: array(itemField).required() })

const toCategoryId = (id: string) => toNumber(id) ?? id

/** Its second form leaves the title out. */
export const sellQuery = defineOperation({
  name: MERCARI.operations.sellQuery,
  method: 'GET',
  variables: ({ categoryId, title }: { categoryId: string; title?: string }) => ({
    categoryId: toCategoryId(categoryId),
    name: title,
  }),
  answer: itemFields,
})

export const loadNextCustomItemFieldsQuery = defineOperation({
  name: MERCARI.operations.loadNextCustomItemFieldsQuery,
  method: 'GET',
  variables: ({ categoryId, valueId }: { categoryId: string; valueId: string }) => ({
    categoryId: toCategoryId(categoryId),
    valueId,
  }),
  answer: itemFields,
})

/** One category's entry in the sizes asset. */
export const sizeList = array(choice).required()

export const toSizeField = (sizes: ItemField['values']) =>
  toCategorySpecific({ id: SIZE_FIELD, name: SIZE_FIELD, required: true, maxValues: 1, values: sizes })

export function toCategorySpecific(
  { id, name, required, maxValues, values }: ItemField,
  parentValueID?: string,
): CategorySpecific {
  // Identifiers that read as numbers lose their order as keys.
  const options = values.map((value, order) => [value.id, { id: value.id, display: value.name, order }])
  return {
    id,
    display: name,
    rules: {
      minValues: required ? 1 : 0,
      maxValues,
      selectionMode: values.length > 0 ? 'SelectionOnly' : 'FreeText',
      ...(parentValueID && { parentValueID }),
    },
    scales: { [NA_SCALE.id]: { ...NA_SCALE, options: Object.fromEntries(options) } },
  }
}
