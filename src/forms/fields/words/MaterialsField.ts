/*
 * Configures a words field for materials, limited in number on Etsy alone.
 */
import { ETSY } from '#/model/marketplaces/constants/etsy'
import { createWordsField } from './createWordsField'

/**
 * Only unaccented letters, digits and white space pass: "oak 2" does, "café" and "semi-gloss" do
 * not.
 */
const hasSpecialChar = (text: string) => /[^a-z\d\s]/i.test(text)

export const MaterialsField = createWordsField({
  noun: 'Materials',
  limitOn: (marketplace) => (marketplace === 'etsy' ? ETSY.materialsLimit : undefined),
  help: (limit) => `Start typing and add a comma to create materials. Use up to ${limit} materials.`,
  refusal: {
    appliesTo: hasSpecialChar,
    warning: (marketplaceName) => `${marketplaceName} does not accept materials with special characters.`,
  },
  isCounted: true,
})
