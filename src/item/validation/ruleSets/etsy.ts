/*
 * Checks an Etsy listing, from the wording of its title to its return policy, tags and
 * personalization. Title and personalization rules are built once, while the rest is assembled per
 * context, because it depends on the listing's dimensions, the connection's return policies and a
 * feature flag. Category fields go through the shared builder.
 */
import { toNumber } from '#/core/numbers/toNumber'
import type { Dimensions } from '#/model/item/GeneralDetails'
import { MAX_INSTRUCTIONS_LENGTH, MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/etsy'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides, everyTag } from '../commonRules'
import {
  always,
  anything,
  failsIf,
  fromContext,
  ifGiven,
  isSameId,
  number,
  required,
  requiredRecord,
  text,
  yesOrNo,
} from '../vocabulary'

/**
 * Ids may arrive as strings or numbers, which is why they are matched with `isSameId`.
 */
type Extras = { returnPolicies?: { value: string | number }[] }

const MAX_CAPITALIZED_WORDS = 3
const MAX_TAG_LENGTH = 20
const MAX_PERSONALIZATION_LENGTH = 1024

/** Etsy takes each of these once in a title. */
const REPEATED_SYMBOL = /([%:&+])[\s\S]*\1/

/**
 * A capitalized word is a run of two or more capitals, so "NWT Levi's USA" has two and a single
 * "I" has none. Four such runs fail. The second test also rejects a repeated symbol: "Red & Blue &
 * Green" fails, while "Red & Blue + Green" passes.
 */
const title = required(text('Title'))
  .max(MAX_TITLE_LENGTH)
  .test(
    ifGiven(
      `Title only allows a maximum of ${MAX_CAPITALIZED_WORDS} capitalized words`,
      (title) => (title.match(/[A-Z]{2,}/g) ?? []).length <= MAX_CAPITALIZED_WORDS,
    ),
  )
  .test(
    ifGiven(
      `Title only allows letters, numbers and those characters (-_.@#+*!()/'"?;,) and the first letter must be alphabetical or a number`,
      (title) => /^[A-Za-z1-9]/.test(title) && !REPEATED_SYMBOL.test(title),
    ),
  )

/**
 * Missing sizes count as 0, so a listing without dimensions passes. A length of 5 with a width of
 * 8 is refused, and a length equal to the larger side is accepted.
 */
const isWiderOrHigherThanLong = (size?: Dimensions) =>
  toNumber(size?.length, 0) < Math.max(toNumber(size?.width, 0), toNumber(size?.height, 0))

/**
 * Two tests share the work so that one problem gives one message. The first fails when no policy
 * is chosen or the connection has none. The second steps aside in those cases and otherwise checks
 * that the chosen id is still among the connection's policies.
 */
function returnPolicyRule(policies: NonNullable<Extras['returnPolicies']>) {
  // An id of 0 counts as not chosen.
  const isChosen = (id?: number) => Boolean(id) && policies.length > 0
  return number('Policies')
    .test(always('Etsy now requires return policies when listing items', isChosen))
    .test(
      always(
        'Policies is a required field',
        (id) => !isChosen(id) || policies.some(({ value }) => isSameId(value, id)),
      ),
    )
}

/**
 * These rules join the schema only when the listing is personalizable. For the character limit, 1
 * and 1024 pass, while 0, 1025 and text that is no number fail.
 */
const personalization = {
  personalizationInstructions: required(text('Instruction for Buyers')).max(MAX_INSTRUCTIONS_LENGTH),
  personalizationCharCountMax: required(anything.label('Character Limit')).test(
    ifGiven(
      `The limit must be between 1 and ${MAX_PERSONALIZATION_LENGTH}`,
      (limit) => Number(limit) >= 1 && Number(limit) <= MAX_PERSONALIZATION_LENGTH,
    ),
  ),
}

/**
 * With the policies flag off, the return policy is checked as a plain number and needs no match.
 * With it on, a connection without policies fails whatever id is stored. Personalization is
 * compared with `true` itself, so an unset value adds no rules.
 */
export const etsySchema = fromContext<'etsy', Extras>(({ listing, connectionExtras, featureFlags }) =>
  requiredRecord({
    overrides: requiredRecord({
      ...commonOverrides,
      title,
      description: required(text('Description')),
      price: required(text('Price')),
      dimensions: anything.test(
        failsIf(
          isWiderOrHigherThanLong(listing?.overrides?.dimensions),
          'Length should be the largest dimension',
        ),
      ),
    }),
    marketplaceSpecifics: requiredRecord({
      tags: anything.test(
        everyTag(
          'etsy',
          `Each tag only allows ${MAX_TAG_LENGTH} letters`,
          (tag) => tag.length <= MAX_TAG_LENGTH,
        ),
      ),
      listingState: required(text('Listing State')),
      renewalOption: required(text('Renewal options')),
      shippingTemplateID: required(text('Shipping Profile')),
      returnPolicyID: featureFlags?.isEtsyPoliciesEnabled
        ? returnPolicyRule(connectionExtras?.returnPolicies ?? [])
        : number('Policies'),
      whoMade: required(text('Who Made It?')),
      whatIsIt: required(text('What Is It?')),
      whenMade: required(text('When Was It Made?')),
      listingType: required(text('Listing Type')),
      isPersonalizable: yesOrNo,
      personalizationIsOptional: yesOrNo.label('Personalization is Optional'),
      ...(listing?.marketplaceSpecifics?.isPersonalizable === true && personalization),
    }),
    categorySpecifics: categorySpecificsSchema,
  }),
)
