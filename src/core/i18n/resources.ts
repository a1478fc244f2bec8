/*
 * Builds the wording, units and links of four languages, with the US English tree as the base that
 * the other three spread and partly override. The type of that base is the shape of all four, so a
 * key added there must reach the others through a spread or by hand. A spread copies one level
 * only: a nested object such as `units` that is named again replaces the inherited one whole.
 * i18next resolves a reference when a text is read, in the language asked for, so one changed word
 * changes the texts built on it.
 */
import { ETSY_HELP_URL, HELP_CENTER_URL, WEB_SITE_URL } from '#/core/settings/helpAddresses'
import type { LanguageCode } from './languages'

const enUS = {
  common: {
    units: {
      currencySymbol: '$',
      currencyCode: 'USD',
      taxLabel: 'Tax',
      baseWeight: 'oz',
      weight: 'lb',
      length: 'in',
      poundsLabel: 'Pounds',
      ouncesLabel: 'Ounces',
    },
    links: {
      helpCenterLabel: 'Help Center',
      helpCenter: `${HELP_CENTER_URL}/en/`,
      faq: `${HELP_CENTER_URL}/en/collections/faqs`,
      refundPolicy: `${HELP_CENTER_URL}/en/articles/what-is-the-refund-policy`,
      privacy: `${WEB_SITE_URL}/privacy`,
    },
    color: 'Color',
    zipCode: 'Zip Code',
    primaryColorLabel: 'Primary $t(color)',
    secondaryColorLabel: 'Secondary $t(color)',
  },
  marketplaceForm: {
    ebay: {
      upcFieldLabel: 'UPC',
      sizeFieldLabel: 'US Size',
      shippingLocationFieldLabel: 'Shipping Location ($t(common:zipCode))',
      zipCodeFieldPlaceholder: 'Enter $t(common:zipCode)',
    },
    etsy: {
      shippingSectionHeader: 'Shipping',
      shippingProfile: '$t(marketplaceForm:etsy:shippingSectionHeader) Profile',
      setupShippingProfileLink: `${ETSY_HELP_URL}/hc/en-us/articles/115014115187-Set-Shipping-Costs-with-Shipping-Profiles?segment=selling`,
      manageReturnPoliciesLink: `${ETSY_HELP_URL}/hc/en-us/articles/7869401615255?segment=selling`,
    },
  },
}

/**
 * The fields are inferred as plain strings, so a translation is free in its text, but one that
 * lacks a key does not compile.
 */
type Resource = typeof enUS

const { ebay, etsy } = enUS.marketplaceForm
/**
 * Leaves out the currency and the pounds and ounces labels; whoever spreads it has to add them to
 * satisfy `Resource`.
 */
const metricUnits = { taxLabel: 'VAT', baseWeight: 'g', weight: 'kg', length: 'cm' }
const euroUnits = { ...metricUnits, currencySymbol: '€', currencyCode: 'EUR' }
/**
 * Changes the privacy page alone. The help centre links stay those of the base unless a language
 * overrides them, as British English does.
 */
const europeanLinks = { ...enUS.common.links, privacy: `${WEB_SITE_URL}/privacy-statement-europe` }

/**
 * The new 'Post Code' is enough to turn the inherited 'Enter $t(common:zipCode)' into 'Enter Post
 * Code', and 'Delivery' makes the inherited profile text 'Delivery Profile'.
 */
const enGB: Resource = {
  common: {
    ...enUS.common,
    units: {
      ...metricUnits,
      currencySymbol: '£',
      currencyCode: 'GBP',
      poundsLabel: 'Kilos',
      ouncesLabel: 'Grams',
    },
    links: {
      ...europeanLinks,
      helpCenterLabel: 'Help Centre',
      helpCenter: `${HELP_CENTER_URL}/eu/en/`,
      faq: `${HELP_CENTER_URL}/eu/en/collections/faqs-common-solutions`,
      refundPolicy: `${HELP_CENTER_URL}/eu/en/articles/what-is-the-refund-policy`,
    },
    color: 'Colour',
    zipCode: 'Post Code',
  },
  marketplaceForm: {
    ebay: { ...ebay, upcFieldLabel: 'EAN', sizeFieldLabel: 'UK Size' },
    etsy: {
      ...etsy,
      shippingSectionHeader: 'Delivery',
      setupShippingProfileLink: `${ETSY_HELP_URL}/hc/en-gb/articles/115014115187-How-to-Set-Up-Delivery-Information-for-your-Listings?segment=selling`,
      manageReturnPoliciesLink: `${ETSY_HELP_URL}/hc/en-gb/articles/7869401615255-How-do-I-Set-Return-Policies-on-My-Listings?segment=selling`,
    },
  },
}

const spanish: Resource = {
  common: {
    ...enUS.common,
    units: { ...euroUnits, poundsLabel: 'Kilos', ouncesLabel: 'Gramos' },
    links: europeanLinks,
    primaryColorLabel: '$t(color) Primario',
    secondaryColorLabel: '$t(color) Secundario',
  },
  marketplaceForm: { ebay: { ...ebay, sizeFieldLabel: 'Talla' }, etsy },
}

/**
 * The two colour labels are overridden for their word order, since the noun comes first: 'Colore'
 * and '$t(color) Primario' give 'Colore Primario'.
 */
const italian: Resource = {
  common: {
    ...enUS.common,
    units: { ...euroUnits, poundsLabel: 'Chili', ouncesLabel: 'Grammi' },
    links: europeanLinks,
    color: 'Colore',
    primaryColorLabel: '$t(color) Primario',
    secondaryColorLabel: '$t(color) Secondario',
  },
  marketplaceForm: { ebay: { ...ebay, sizeFieldLabel: 'Taglia' }, etsy },
}

/** Texts, units and links by language, in i18next's form: `$t(…)` stands for another entry's text. */
export const resources: Record<LanguageCode, Resource> = {
  'en-US': enUS,
  'en-GB': enGB,
  es: spanish,
  it: italian,
}
