/*
 * Puts a Mercari listing's numeric answers into words and refuses it when a required one is
 * missing. Size is settled first, then the category's fields together with those that the given
 * answers open.
 */
import { brandByNumber, findBrand } from '../../catalogue/brands'
import { GraphQLError } from './graphQL'
import { MERCARI_SIZES, mercariFieldsOpenedBy, mercariItemFields } from './mercariFields'
import { mercariTree } from './mercariTree'

interface Answers {
  categoryId: string
  brandId?: number
  sizeId?: string
  customItemFields: { id: string; value: unknown }[]
}

/** The catalogue's names for what a listing holds as numbers. It refuses one that lacks a required answer. */
export function describeAnswers({ categoryId, brandId, sizeId, customItemFields }: Answers) {
  const sizes = MERCARI_SIZES[categoryId]
  const size = sizes?.find(({ id }) => String(id) === sizeId)?.name
  // A category without sizes skips this, and a sizeId sent for it is ignored.
  if (sizes && !size) throw new GraphQLError('Please choose a size')

  const details: Record<string, string> = {
    Category: mercariTree.nameOf(categoryId),
    Brand: findBrand(brandByNumber, String(brandId))?.label ?? String(brandId ?? ''),
  }
  // One answer can open further fields, whose required ones then count as well.
  const opened = customItemFields.flatMap(({ value }) => mercariFieldsOpenedBy(String(value)))
  for (const { id, name, isRequired, values } of [...mercariItemFields(categoryId), ...opened]) {
    const answer = String(customItemFields.find((field) => field.id === id)?.value ?? '')
    if (isRequired && !answer) throw new GraphQLError(`${name} is required`)
    // An answer that matches none of the field's values, such as free text, is shown as sent.
    details[name] = values.find((value) => value.id === answer)?.name ?? answer
  }
  return { size, details }
}
