/*
 * Checks a Poshmark listing with one fixed schema, since no rule written here looks at another
 * field. Tags run through two separate tests, so a listing can report bad characters and excess
 * length at once.
 */
import { MAX_DESCRIPTION_LENGTH, MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/poshmark'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides, everyTag } from '../commonRules'
import { anything, required, requiredRecord, text } from '../vocabulary'

const MAX_TAG_LENGTH = 25
/**
 * Besides letters and digits, this admits comma, space, square brackets, backslash, caret,
 * underscore, backtick and hyphen, so old_school passes and wow! fails. The star also lets an
 * empty tag through.
 */
const TAG_CHARACTERS = /^[A-Za-z\d, [\\\]^_`-]*$/

export const poshmarkSchema = requiredRecord({
  overrides: requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH),
    description: required(text('Description')).max(MAX_DESCRIPTION_LENGTH),
    brand: text('Brand'),
    tags: anything
      .test(
        everyTag('poshmark', 'Poshmark only allows tags that contains letters, numbers, and dashes.', (tag) =>
          TAG_CHARACTERS.test(tag),
        ),
      )
      .test(
        everyTag(
          'poshmark',
          `Poshmark character limit for Style tags is ${MAX_TAG_LENGTH} Characters.`,
          (tag) => tag.length <= MAX_TAG_LENGTH,
        ),
      ),
    price: required(text('Price')),
  }),
  marketplaceSpecifics: requiredRecord({ originalPrice: required(text('Original Price')) }),
  categorySpecifics: categorySpecificsSchema,
})
