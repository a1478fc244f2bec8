/*
 * Checks whether a draft can be submitted and turns a draft into the content of a listing. Both
 * jobs take the fields of the draft's kind and read their values through wordsFor, so an
 * identifier that is not among a field's choices counts as no value. The submit call asks
 * objectionTo first and builds the listing only when it returns nothing.
 */
import { currencies } from '#/model/initial/currencies'
import { EMOJI_REGEX } from '#/model/marketplaces/constants/vestiaire'
import { conditionOptions } from '#/model/taxonomy/conditions/vestiaire'
import { formatPrice } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { type Draft, kindOf } from './Drafts'
import { type Choice, type DraftField, fieldsOf, photosOf } from './vestiaireFields'
import { vestiaireTree } from './vestiaireTree'

export const LOWEST_PRICE = 18

/**
 * Anything that does not convert to a number becomes NaN, fails the comparison and gets the
 * refusal too. 18 passes and 17.99 does not.
 */
export const objectionToPrice = (price: unknown, currency: string) =>
  Number(price) >= LOWEST_PRICE ? undefined : `The minimum price is ${formatPrice(LOWEST_PRICE, currency)}`

const labelOf = (choices: Choice[] | undefined, id: unknown) => choices?.find((each) => each.id === id)?.label

/** A field's value in words; nothing when it has none, or one that is not among its choices. */
function wordsFor({ name, choices, units }: DraftField, { fields }: Draft): string | undefined {
  if (units) {
    // A size's identifier is looked up among the choices of the chosen unit alone, so an unknown
    // unit leaves the size without words. A size labelled 38 under a unit labelled FR reads "38
    // (FR)".
    const unit = units.find(({ id }) => id === fields.size_unit)
    const size = labelOf(unit?.choices, fields.size)
    return size && `${size} (${unit?.label})`
  }
  // An absent value, a single one and a list all become a flat list here. Unknown identifiers drop
  // out of it, and an empty result becomes undefined, which objectionTo counts as missing.
  const values = [fields[name] ?? []].flat()
  return (
    values.flatMap((value) => (choices ? (labelOf(choices, value) ?? []) : value)).join(', ') || undefined
  )
}

const conditionOf = ({ fields }: Draft) =>
  conditionOptions.find(({ value }) => value === fields.condition)?.label

const currencyOf = ({ fields }: Draft) => currencies.find(({ value }) => value === fields.currency)?.isoCode

/** Why a draft cannot be submitted as it is. */
export function objectionTo(draft: Draft): string | undefined {
  const { fields, photos } = draft
  const kind = kindOf(draft)
  const currency = currencyOf(draft)
  // Each entry pairs a label with a value. Photos are numbered from 1, so the first required name
  // looks at photos[1], the second at photos[2].
  const given = [
    ...photosOf(kind).map((name, index) => [`Photo (${name})`, photos[index + 1]]),
    ['Description', fields.description],
    ['Condition', conditionOf(draft)],
    ['Currency', currency],
    ...fieldsOf(kind).flatMap((field) => (field.isRequired ? [[field.label, wordsFor(field, draft)]] : [])),
  ]
  const missing = given.filter(([, value]) => !value).map(([label]) => label)

  // A missing currency is already among the missing labels; testing it here also narrows its type
  // for the price message below.
  if (!currency || missing.length > 0) return `Your listing is incomplete: ${missing.join(', ')}.`
  if (EMOJI_REGEX().test(String(fields.description))) return 'The description holds forbidden characters.'
  // An empty price converts to 0 and passes this test, but the minimum price then refuses it.
  if (!Number.isInteger(Number(fields.pvp))) return 'The price must be a whole number.'
  return objectionToPrice(fields.pvp, currency)
}

/** Vestiaire makes the title itself. */
export function describeProduct(draft: Draft): ListingContent {
  const { brand, categoryId, fields } = draft
  const kind = kindOf(draft)
  // The size is taken out by its label, "Size", because a listing holds it apart from its details.
  // Renaming that label in the fields would move the size into the details.
  const { Size: size, ...specifics } = Object.fromEntries(
    fieldsOf(kind).map((field) => [field.label, wordsFor(field, draft) ?? '']),
  )
  // The photos' numbers are integer keys, which Object.values returns in ascending order, so
  // photos that arrived as 3, 1, 2 are still listed as 1, 2, 3.
  return {
    title: `${brand} ${vestiaireTree.find(categoryId)?.displayName}`,
    price: formatPrice(String(fields.pvp), currencyOf(draft) ?? 'USD'),
    size,
    description: String(fields.description),
    details: {
      Brand: brand,
      Category: vestiaireTree.nameOf(categoryId),
      Condition: conditionOf(draft) ?? '',
      ...specifics,
      Vintage: fields.vintage === '1' ? 'Yes' : '',
      'Proof of origin': draft.invoice ? 'Provided' : '',
    },
    photos: Object.values(draft.photos).map(photoPath),
  }
}
