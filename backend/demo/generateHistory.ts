/*
 * Makes up a past of sales in two passes: first a list of sales, day by day, then one stored item
 * for each sale. Both passes draw from the same seeded chance, so a draw that is added, removed or
 * moved changes what comes after it. The seed is fixed, and a given `now` therefore brings the
 * same sales again. Nothing is saved here; the caller stores the items it gets.
 */
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import { eachDayOfInterval } from 'date-fns/eachDayOfInterval'
import { endOfDay } from 'date-fns/endOfDay'
import { startOfYear } from 'date-fns/startOfYear'
import { subDays } from 'date-fns/subDays'
import { subYears } from 'date-fns/subYears'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { StoredItem } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import type { StoredListing } from '#/model/item/Listing'
import { formatPriceNumber } from '#/model/selectors/profits'
import { categoryAt } from '../catalogue/categories'
import { DEMO_INVENTORY, DEMO_LABELS } from './demoInventory'
import { type Chance, seededChance } from './seededChance'

/** What a place takes of the price, what the parcel costs the seller, and how often she sells there. */
const PLACES = {
  ebay: { fee: 0.136, shipping: 7.4, weight: 5 },
  poshmark: { fee: 0.2, shipping: 0, weight: 4 },
  mercari: { fee: 0.1, shipping: 4.99, weight: 3 },
  etsy: { fee: 0.095, shipping: 6.2, weight: 2 },
  'in-person': { fee: 0, shipping: 0, weight: 1 },
}

type Place = keyof typeof PLACES

const EVERY_PLACE = Object.keys(PLACES) as Place[]
/**
 * Each place stands here as often as its weight says, 15 entries in all, so an even pick from the
 * list gives eBay 5 times in 15 and a sale in person once in 15.
 */
const BY_WEIGHT = EVERY_PLACE.flatMap((place) => Array<Place>(PLACES[place].weight).fill(place))
const KINDS = Object.entries(DEMO_INVENTORY)

interface Sale {
  place: Place
  listed: number
  sold: number
  isLoss: boolean
}

/**
 * Sold variants of the demo items, from 1 January of last year until now. Each of the last fourteen days and
 * each first of a month has a listing and a sale, so that every preset has something to show and to compare with.
 */
export function generateHistory(userID: string, photos: Record<string, ItemImage>, now = Date.now()) {
  const chance = seededChance(7)
  // The days are local midnights, with today as the last one.
  const days = eachDayOfInterval({ start: startOfYear(subYears(now, 1)), end: now })

  const sales = days.flatMap((day, index): Sale[] => {
    const age = differenceInCalendarDays(now, day)
    const saleOn = (place: Place, daysListed: number, isLoss = chance.happens(0.04)): Sale => {
      // Today has lasted only until `now`, so a sale of today is never dated in the future.
      const lived = Math.min(now, endOfDay(day).getTime()) - day.getTime()
      // The factor runs from 0.35 to 0.94, which puts a sale on a full day of 24 hours between
      // about 8:24 and 22:34.
      const sold = day.getTime() + Math.floor(lived * (0.35 + chance.below(60) / 100))
      return { place, listed: subDays(sold, daysListed).getTime(), sold, isLoss }
    }
    // Today has one sale at every place. Those at odd positions, Poshmark and Etsy, were also
    // listed today, the others nine days ago, and the sale in person is the loss.
    if (age === 0) return EVERY_PLACE.map((place, at) => saleOn(place, at % 2 ? 0 : 9, place === 'in-person'))

    const isSure = age < 14 || day.getDate() === 1
    // The shop grows.
    const others = chance.someOf([1, 2], 0.1 + (0.25 * index) / days.length)
    // Zero days listed puts the listing on the day of the sale, which is how a sure day gets both.
    // The other sales, two at most, were listed 1 to 40 days before.
    return [...(isSure ? [0] : []), ...others.map(() => 1 + chance.below(40))].map((daysListed) =>
      saleOn(chance.oneOf(BY_WEIGHT), daysListed),
    )
  })

  const { type, version, generalDetails: initial } = getInitFormValues()
  // The sales are in the order of their days, so the numbers in ids, titles and SKUs rise with
  // time: the first is `sold_1`, with a SKU that ends in 1001.
  return sales.map((sale, index): StoredItem => {
    const [name, kind] = chance.oneOf(KINDS)
    const [price, cost] = kind.money
    const listings = { [sale.place]: soldListing(sale, kind.money, chance) }
    return {
      type,
      version,
      userID,
      itemID: `sold_${index + 1}`,
      status: { complete: true },
      labels: chance.someOf(Object.keys(DEMO_LABELS), 0.25),
      // Long before, so that her inventory still opens on what is for sale.
      dateCreated: subDays(sale.listed, 60).getTime(),
      dateLastModified: sale.sold,
      generalDetails: {
        ...initial,
        title: `${kind.title}, No. ${index + 1}`,
        sku: `${kind.sku.slice(0, 3)}-${1001 + index}`,
        brand: kind.brand,
        categoryV2: categoryAt(kind.category),
        images: photos[name] ? [photos[name]] : [],
        price: String(price),
        cost: String(cost),
        quantity: '0',
      },
      ...(sale.place === 'in-person' ? { listings: {}, externalListings: listings } : { listings }),
    }
  })
}

function soldListing(
  { place, listed, sold, isLoss }: Sale,
  [asked, cost]: [number, number],
  chance: Chance,
): StoredListing {
  // A loss sells at 60% of the cost, any other sale at 80% to 104% of the asked price, in whole
  // dollars. With 50 asked and a cost of 20, that is 12 for a loss and otherwise 40 to 52. The
  // fees follow from this price, not from the asked one.
  const price = Math.round(isLoss ? cost * 0.6 : asked * (0.8 + chance.below(25) / 100))
  return {
    status: { sold: true },
    dateListed: listed,
    lastDateListed: [listed],
    dateSold: sold,
    sales: [
      {
        id: `${place}-${sold}`,
        source: 'listingSale',
        marketplace: place,
        quantity: 1,
        date_listed: listed,
        date_sold: sold,
        price_sold: price,
        product_cost: cost,
        marketplace_fees: formatPriceNumber(price * PLACES[place].fee),
        shipping_cost: PLACES[place].shipping,
      },
    ],
  }
}
