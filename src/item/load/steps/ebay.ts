/*
 * Repairs an item's eBay listing in place. The three ebayPatches work from the item and its flags
 * alone: they fill the duration and copy UPC and condition into the category's values, whose keys
 * are built from the category id. The two exported functions below them turn stored text into what
 * eBay knows, store categories through the seller's connection and card gradings through the
 * category's field options. Both first collect the entries that need work and ask for outside data
 * only if there are some. An entry without a match keeps its old value.
 */
import { Logger } from '#/core/context/Logger'
import { isNumber } from '#/core/numbers/toNumber'
import { isBlank } from '#/model/emptiness'
import { DURATION_DEFAULT } from '#/model/initial/ebayOptions'
import type { StoredItem } from '#/model/item/Item'
import type { EbaySpecifics } from '#/model/item/MarketplaceSpecifics'
import { listOrEmpty } from '#/model/storedValues'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import {
  DEFAULT_STORE_CATEGORY_NAME,
  parseStoreCategory,
  STORE_CATEGORY_2_KEY,
  STORE_CATEGORY_KEY,
} from '#/model/taxonomy/ebayStoreCategories'
import { tradingCardCategories, tradingCardFieldNames } from '#/model/taxonomy/ebayTradingCards'
import { listingOf, recordAt } from '../draft'
import type { ItemServiceContext } from '../ItemServiceContext'

function durationFixedPatch(item: StoredItem) {
  const formats = recordAt(listingOf(item, 'ebay').marketplaceSpecifics, 'pricingFormatDetails')
  // Only an empty duration is filled; one that was chosen stays.
  recordAt(formats, 'fixedPrice').duration ||= DURATION_DEFAULT
}

/**
 * This turns false once upcFieldPatch has emptied the one field and deleted the other, so a moved
 * UPC no longer marks the listing as outdated.
 */
export const hasOldUpc = ({ upc, upcNA }: EbaySpecifics) => Boolean(upc || upcNA)

/** The UPC has become a field of the category. It waits where it is until there is one. */
function upcFieldPatch(item: StoredItem, { flags }: ItemServiceContext) {
  const { overrides, marketplaceSpecifics, categorySpecifics } = listingOf(item, 'ebay')
  const categoryID = overrides.categoryV2?.id
  if (!flags.isEbayUpcCategorySpecificFieldEnabled || isBlank(categoryID)) return

  const key = categorySpecificKey(categoryID, 'upc')
  const { upc, upcNA } = marketplaceSpecifics
  // A value already under the category wins. Otherwise the old UPC is taken, then 'Does Not Apply'
  // if only upcNA is set, and an empty string if neither is.
  if (isBlank(categorySpecifics[key])) categorySpecifics[key] = upc || (upcNA ? 'Does Not Apply' : '')
  marketplaceSpecifics.upc = ''
  delete marketplaceSpecifics.upcNA
}

/** eBay wants the condition among the category's values as well. The copy there may be of an earlier one. */
function conditionFieldPatch(item: StoredItem) {
  const { overrides, categorySpecifics } = listingOf(item, 'ebay')
  const categoryID = overrides.categoryV2?.id
  if (isBlank(categoryID)) return

  const key = categorySpecificKey(categoryID, 'condition')
  // The listing's own condition comes first, so a changed one replaces the copy. The copy survives
  // only where the override is empty.
  categorySpecifics[key] = overrides.condition || categorySpecifics[key] || ''
}

export const ebayPatches = { durationFixedPatch, upcFieldPatch, conditionFieldPatch }

/**
 * At least one letter, digit or underscore must follow the colon, so the default name with nothing
 * behind it doesn't count as nameless.
 */
const NAMELESS_STORE_CATEGORY = new RegExp(`${DEFAULT_STORE_CATEGORY_NAME}:\\w`)

const isNamelessStoreCategory = ([key, value]: [string, unknown]) =>
  (key.endsWith(STORE_CATEGORY_KEY) || key.endsWith(STORE_CATEGORY_2_KEY)) &&
  typeof value === 'string' &&
  NAMELESS_STORE_CATEGORY.test(value)

/** An imported listing knows its store categories by number only; the connection has their names. */
export async function patchEbayStoreCategories(item: StoredItem, { user }: ItemServiceContext) {
  const logger = Logger().extend('patchEbayStoreCategories')
  const { categorySpecifics } = listingOf(item, 'ebay')
  const nameless = Object.entries(categorySpecifics).filter(isNamelessStoreCategory)
  logger.debug(
    'Start to patch eBay store category specifics - using empty store specifics',
    Object.fromEntries(nameless),
  )
  // Leaving here spares the request for the connection.
  if (nameless.length === 0) return

  const storeCategories = listOrEmpty((await user.getEbayConnection())?.extras?.Store?.Categories)
  logger.debug('Start to patch eBay store category specifics - using connection', { storeCategories })
  if (storeCategories.length === 0) return

  for (const [key, value] of nameless) {
    // The number is the part after the first colon. It is text, so the candidate's id is turned
    // into text too before they are compared.
    const [, id] = String(value).split(':')
    const category = storeCategories.find((candidate) => String(candidate.id) === id)
    if (category) categorySpecifics[key] = parseStoreCategory(category.name, category.id)
  }
  logger.info('Finish to patch eBay store category specifics', { categorySpecifics })
}

/**
 * Takes the second part of a key split at underscores: 'a_b' gives 'b', and a key without an
 * underscore gives an empty string, not undefined.
 */
const fieldOf = (key: string) => key.split('_')[1] ?? ''

/** Grades such as "9.5" are numbers too, but shorter. */
const isOptionID = (value: unknown) => typeof value === 'string' && isNumber(value) && value.length > 4

/** The grading of a trading card was once stored as the text shown; eBay wants the option's identifier. */
export async function patchEbayTradingCards(item: StoredItem, { getCategorySpecifics }: ItemServiceContext) {
  const logger = Logger().extend('patchEbayTradingCards')
  const { overrides, categorySpecifics } = listingOf(item, 'ebay')
  const category = overrides.categoryV2
  if (!category?.id) {
    // Most items have no eBay category. That deserves a warning only where a card's grading is left as it is.
    const isCard = Object.keys(categorySpecifics).some((key) => tradingCardFieldNames.includes(fieldOf(key)))
    return logger[isCard ? 'warn' : 'debug']('Skipped the eBay trading card patch: there is no category id')
  }

  // In a category that isn't for trading cards nothing is collected, and the function ends at the
  // check below.
  const shownTexts = Object.entries(
    tradingCardCategories.includes(category.id) ? categorySpecifics : {},
  ).filter(([key, value]) => tradingCardFieldNames.includes(fieldOf(key)) && !isOptionID(value))
  if (shownTexts.length === 0) {
    return logger.debug('No need to patch eBay trading card specifics', { categorySpecifics })
  }

  logger.info('Start to patch eBay trading card specifics', Object.fromEntries(shownTexts))
  const fields = await getCategorySpecifics({
    marketplaceID: 'ebay',
    categoryID: category.id,
    extras: category.extras,
  })
  // Without the field definitions no text can be translated, so all of them stay for a later run.
  if (!fields) return logger.warn('patchEbayTradingCards - specifics not found')

  for (const [key, value] of shownTexts) {
    const field = fieldOf(key)
    // The text must equal the option's display exactly, including case and spaces. An unknown
    // field has no options and ends in the warning.
    const option = Object.values(fields[field]?.options ?? {}).find(({ display }) => display === value)
    if (option) categorySpecifics[key] = option.id
    else
      logger.warn('patchEbayTradingCards - Value not mapped', {
        oldSpecificName: field,
        oldSpecificValue: value,
      })
  }
  logger.info('Finish to patch eBay trading card specifics', { categorySpecifics })
}
