import { object, string } from 'yup'
import {
  type MercariField,
  mercariFieldsOpenedBy,
  mercariItemFields,
} from '../../catalogue/fields/mercariFields'
import type { MercariOperation } from './graphQL'

const toAnswer = (fields: MercariField[]) => ({
  itemFields: fields.map(({ isRequired, ...field }) => ({ ...field, required: isRequired })),
})

export const sellQuery: MercariOperation = ({ variables }) =>
  toAnswer(mercariItemFields(object({ categoryId: string().required() }).validateSync(variables).categoryId))

export const loadNextCustomItemFieldsQuery: MercariOperation = ({ variables }) =>
  toAnswer(mercariFieldsOpenedBy(object({ valueId: string().required() }).validateSync(variables).valueId))
