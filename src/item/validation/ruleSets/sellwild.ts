/*
 * Checks a Sellwild listing with a short list of its own and without the shared override rules, so
 * a rule added there has no effect here.
 */
import { categoryV2Schema, numGreaterThanZeroSchema } from '../commonRules'
import { record, required, requiredRecord, text } from '../vocabulary'

/**
 * A missing side gets the required message and a side of 0 the greater-than-zero message, both
 * under the given label.
 */
const side = (label: string) => required(numGreaterThanZeroSchema.label(label))

export const sellwildSchema = requiredRecord({
  overrides: requiredRecord({
    categoryV2: categoryV2Schema,
    description: text('Description').default(''),
    condition: required(text('Condition')),
    price: required(text('Price')),
    weight: record({ pounds: text('Pounds').default('0'), ounces: text('Ounces').default('0') }),
    dimensions: record({ length: side('Length'), width: side('Width'), height: side('Height') }),
  }),
})
