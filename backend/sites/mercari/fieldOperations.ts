/*
 * Answers the two queries that tell a sell form its fields: first those of a category, then those
 * that a chosen value opens. Both check their variables first and share one answer shape, where
 * `isRequired` goes out as `required`.
 */
import { object, string } from 'yup'
import type { MercariOperation } from './graphQL'
import { type MercariField, mercariFieldsOpenedBy, mercariItemFields } from './mercariFields'

const toAnswer = (fields: MercariField[]) => ({
  itemFields: fields.map(({ isRequired, ...field }) => ({ ...field, required: isRequired })),
})

export const sellQuery: MercariOperation = ({ variables }) =>
  toAnswer(mercariItemFields(object({ categoryId: string().required() }).validateSync(variables).categoryId))

export const loadNextCustomItemFieldsQuery: MercariOperation = ({ variables }) =>
  toAnswer(mercariFieldsOpenedBy(object({ valueId: string().required() }).validateSync(variables).valueId))
