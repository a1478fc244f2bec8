/*
 * Reads the shipping answers and turns them into options for a form. Each option has a value, a
 * label, a helper text and, as extras, the full record it came from.
 */
import { array, boolean, type InferType, object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

/**
 * Turns null into undefined so that the default applies. A null or absent text thus reads as ''
 * and does not make the whole answer unreadable.
 */
const words = string()
  .transform((value) => value ?? undefined)
  .default('')

const address = object({
  id: string().required(),
  recipient_name: words,
  line1: words,
  city: words,
  state: words,
  postal_code: words,
  country_code: words,
  verification_status: words,
  eligible_for_grailed_label: boolean().nullable(),
})

export type GrailedAddress = InferType<typeof address>

export const readAddressOptions = (body: unknown) =>
  readAnswer(object({ data: array(address).required() }), body)?.data.map((extras) => ({
    value: extras.id,
    label: `${extras.recipient_name} ${extras.line1}`.trim(),
    helper: `${extras.city}, ${extras.state} ${extras.postal_code}`.trim(),
    extras,
  }))

const labelType = object({
  label_type: string().required(),
  display_name: words,
  weight_limit_text: words,
  seller_price: words,
  description: words,
})

/**
 * A size "Small" with limit "1 lb" and price "7.50" is labelled "Small (1 lb) $7.50".
 */
export const readLabelTypeOptions = (body: unknown) =>
  readAnswer(object({ data: array(labelType).required() }), body)?.data.map((extras) => ({
    value: extras.label_type,
    label: `${extras.display_name} (${extras.weight_limit_text}) $${extras.seller_price}`,
    helper: extras.description,
    extras,
  }))
