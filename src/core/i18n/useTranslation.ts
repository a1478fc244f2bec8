/*
 * Uses the US wording itself as the key: `t` looks it up in a table picked by the seller's country
 * and gives the key back when the table has no entry. An ordinary label therefore needs an entry
 * only where a country words it differently, while a dotted key such as 'zipcode.keyboard.type'
 * gets its value from the tables alone.
 */
import { useCountryCode } from '#/core/session/useCountryCode'
import { DEPOP_HELP_URL, ETSY_HELP_URL } from '#/core/settings/helpAddresses'

const etsyArticle = (language: string, article: string) =>
  `${ETSY_HELP_URL}/hc/${language}/articles/${article}?segment=selling`

const US = {
  'etsy.policies.link': etsyArticle('en-us', '115014115187-Set-Shipping-Costs-with-Shipping-Profiles'),
  'etsy.shipping-profile.link': etsyArticle(
    'en-us',
    '115014115187-How-to-Set-Up-Shipping-Information-for-your-Listings',
  ),
  'etsy.return-policy.link': etsyArticle(
    'en-us',
    '7869401615255-How-do-I-Set-Return-Policies-on-My-Listings',
  ),
  'depop.shipping.link': `${DEPOP_HELP_URL}/hc/en-gb/articles/16523051318033-Shipping-Guide-US`,
  'zipcode.keyboard.type': 'numeric',
}

/**
 * 'Zip Code' becomes 'Post Code' here, whereas for a US seller it is in no table and comes back
 * unchanged.
 */
const UK = {
  'etsy.policies.link': etsyArticle('en-gb', '360000336547-Working-with-Production-Partners-on-Etsy'),
  'etsy.shipping-profile.link': etsyArticle(
    'en-gb',
    '115014115187-How-to-Set-Up-Delivery-Information-for-your-Listings',
  ),
  'etsy.return-policy.link': etsyArticle(
    'en-gb',
    '7869401615255-How-do-I-Set-Return-Policies-on-My-Listings',
  ),
  'depop.shipping.link': `${DEPOP_HELP_URL}/hc/en-gb/articles/16523025929617-Shipping-Guide-UK`,
  'zipcode.keyboard.type': 'default',
  lb: 'kg',
  oz: 'gr',
  in: 'cm',
  Color: 'Colour',
  'Primary Color': 'Primary Colour',
  'Secondary Color': 'Secondary Colour',
  'Label Color': 'Label Colour',
  'Edit the label name and color': 'Edit the label name and colour',
  Shipping: 'Delivery',
  'Shipping Profile': 'Delivery Profile',
  'Zip Code': 'Post Code',
  'Shipping Location (Zip Code)': 'Shipping Location (Post Code)',
}

/**
 * Looking up in a Map rather than in the object keeps a key such as 'constructor' from finding an
 * inherited member.
 */
function translator(wording: Record<string, string>) {
  const texts = new Map(Object.entries(wording))
  return { t: (key: string) => texts.get(key) ?? key }
}

/**
 * Built once at load, so a component gets the same `t` on each render while the country stays the
 * same.
 */
const translators = new Map([
  ['US', translator(US)],
  ['UK', translator(UK)],
])
const untranslated = translator({})

/** The labels, units and help links of the forms in the wording of the seller's country. Other keys come back as they are. */
export function useTranslation() {
  return translators.get(useCountryCode()) ?? untranslated
}
