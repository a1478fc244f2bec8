/*
 * Configures a words field for tags, whose limit is looked up by marketplace in a table of
 * constants.
 */
import { lookUp } from '#/model/lookUp'
import { marketplaceImporterConstants } from '#/model/marketplaces/marketplaceImporterConstants'
import { createWordsField } from './createWordsField'

export const TagsField = createWordsField({
  noun: 'Tags',
  // Undefined, which means no limit, where the entry has none.
  limitOn: (marketplace) => lookUp(marketplaceImporterConstants, marketplace)?.tagsLimit,
  help: (limit) =>
    `Start typing and add a comma to create tags. Use up to ${limit} tags someone might search for.`,
})
