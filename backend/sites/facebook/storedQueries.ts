/*
 * Resolves the stored queries: each `doc_id` leads to a function that takes the query's variables
 * and the asker, and returns the answer as data. They share the site's listings, where creating
 * adds a live entry and deleting marks it as delisted. Lookups go through `liveListing`, so a
 * deleted listing looks as if it were gone. A refusal is returned with `failedField` and not
 * thrown, because the caller sends whatever comes back.
 */
import { attempt } from 'es-toolkit'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import { priceOf, type SiteListing, type SiteListings } from '../frame/SiteListings'
import { CODES, failedField } from './answers'
import { carriersFor, type Parcel } from './carriers'
import { attributesOf, categoryOf, taxonomy } from './facebookTree'
import { describeListing, listingSchema, MARKETPLACE_ID, type SentListing } from './listing'

type Asker = {
  account: SiteAccount
  listings: SiteListings
  takeRefusal: SiteEnv['Variables']['takeRefusal']
}

type Creation = {
  input: { actor_id: string; audience: { marketplace: { marketplace_id: string } }; data: { common: object } }
}

/**
 * A delisted entry stays in the store but counts as absent here. One with any other status is
 * found, whoever its seller is, so callers that need the owner must check for themselves.
 */
function liveListing({ listings }: Asker, id: string) {
  const listing = listings.find('facebook', id)
  return listing?.status === 'delisted' ? undefined : listing
}

/**
 * A photo's identifier is the last part of its address.
 */
const photosOf = ({ photos }: SiteListing) =>
  photos.map((uri) => ({ id: uri.split('/').at(-1), image: { uri } }))

/**
 * Gives the composer its settings and categories and, when editing, the listing. A listing that is
 * gone or belongs to somebody else comes back as null, as it does for a new one.
 */
function composerRoot({ is_edit, listingId }: { is_edit: boolean; listingId: string }, asker: Asker) {
  const { account, takeRefusal } = asker
  const listing = is_edit ? liveListing(asker, listingId) : undefined
  return {
    data: {
      viewer: {
        actor: { id: account.id, name: account.username },
        marketplace_settings: { current_marketplace: { id: MARKETPLACE_ID, primary_currency: 'USD' } },
        composerMultiLevelCategories: {
          categories_virtual_taxonomy: taxonomy(takeRefusal('retiredCategory') && 'Dresses'),
        },
        marketplace_categories: [],
      },
      listing: listing?.seller === account.username ? forEditing(listing) : null,
    },
  }
}

function forEditing(listing: SiteListing) {
  // `createListing` keeps the input as it was sent, so the attributes in it are still JSON text,
  // whatever the type says. The fields read below are not nested in that text.
  const sent = listing.sent as SentListing | undefined
  return {
    id: listing.id,
    attribute_data: null,
    listing_photos: photosOf(listing).slice(0, 1),
    listing_price: { formatted_amount: listing.price },
    listing_inventory_type: 'SINGLE',
    marketplace_listing_category_id: sent?.category_id,
    marketplace_listing_title: listing.title,
    redacted_description: { text: listing.description },
    sku: sent?.sku,
    delivery_types: sent?.delivery_types,
  }
}

/**
 * There is no check of the seller, so this works for other people's listings too. The page is null
 * once the listing is delisted.
 */
function productPage({ targetId }: { targetId: string }, asker: Asker) {
  const listing = liveListing(asker, targetId)
  const target = listing && {
    listing_photos: photosOf(listing),
    listing_price: { amount: String(priceOf(listing)) },
  }
  return { data: { viewer: { marketplace_product_details_page: target ? { target } : null } } }
}

/**
 * Nothing is stored until all the checks have passed, so a refused request leaves no listing
 * behind.
 */
function createListing({ input }: Creation, { account, listings, takeRefusal }: Asker) {
  const refuse = (reason: string) => failedField('marketplace_listing_create', reason)
  if (input.actor_id !== account.id) return refuse('The actor is somebody else.')
  if (input.audience.marketplace.marketplace_id !== MARKETPLACE_ID)
    return refuse('There is no such marketplace.')
  if (takeRefusal('validationError')) return refuse('The listing goes against our policies.')

  const sent = input.data.common
  // `attempt` turns an exception into the first item of a pair. Yup stops at the first problem by
  // default, so the reason is a single message.
  const [invalid, listing] = attempt<SentListing, Error>(() => listingSchema.validateSync(sent))
  if (!listing) return refuse(String(invalid?.message))
  // The schema can check the number of photos, but whether they exist is known to the listings
  // alone.
  if (!listing.photo_ids.every((id) => listings.photo(id))) return refuse('A photo was never uploaded.')

  // The description for the page and the raw input are kept side by side, since `forEditing` needs
  // values that the page does not show.
  const { id } = listings.create(account, listings.newId('facebook'), {
    ...describeListing(listing),
    sent,
    status: 'live',
  })
  return { data: { marketplace_listing_create: { listing: { id } } } }
}

function deleteListing({ input }: { input: { for_sale_item_id: string; actor_id: string } }, asker: Asker) {
  const field = 'commerce_for_sale_item_delete'
  const { account, listings } = asker
  const listing = liveListing(asker, input.for_sale_item_id)
  // Deleting the same listing twice ends here the second time, with the code for a missing one.
  if (!listing) return failedField(field, 'There is no such listing.', CODES.notFound)
  // The listing must belong to the session's account, and the input must name that account as
  // well.
  if (listing.seller !== account.username || input.actor_id !== account.id) {
    return failedField(field, 'The listing is somebody else’s.', CODES.noPermission)
  }
  listings.update(listing, { status: 'delisted' })
  return { data: { [field]: { deleted_for_sale_item_id: listing.id } } }
}

const attributes = ({ categoryID }: { categoryID: string }) =>
  categoryOf(categoryID)
    ? { data: { viewer: { definitions: attributesOf(categoryID) } } }
    : failedField('viewer', 'There is no such category.')

const shippingOptions = ({ params }: { params: { shipping_package_weight: Parcel } }) => ({
  data: { shippingOptionsData: carriersFor(params.shipping_package_weight) },
})

/**
 * Tells whether a listing is still up: the node is null once it has been delisted.
 */
const listingNode = ({ id }: { id: string }, asker: Asker) => ({
  data: { node: liveListing(asker, id) ? { id } : null },
})

function sellingList(
  { count, cursor }: { count: number; cursor: string | null },
  { account, listings }: Asker,
) {
  // `filter` makes a new array, so reversing it in place does not disturb the order of the store.
  const live = listings
    .of(account)
    .filter(({ status }) => status === 'live')
    .reverse()
  // The cursor is the last listing of the previous page. A null or unknown one gives -1 + 1 = 0,
  // the start of the list.
  const start = live.findIndex(({ id }) => id === cursor) + 1
  const edges = live.slice(start, start + count).map(({ id, title, price }) => ({
    cursor: id,
    node: {
      first_listing: {
        id,
        base_marketplace_listing_title: title,
        formatted_price: { text: price },
        creation_time: 0,
      },
    },
  }))
  // With five live listings and a count of 2, a start of 2 leaves more to come, as 4 < 5, and a
  // start of 4 does not, as 6 is past the end. An empty page has a null cursor.
  const page_info = { end_cursor: edges.at(-1)?.cursor ?? null, has_next_page: start + count < live.length }
  return { data: { viewer: { marketplace_listing_sets: { edges } }, page_info } }
}

/** For the queries of whose answers the app reads nothing. */
const nothingToTell = () => ({ data: { viewer: {} } })

/** A method, so that each query may declare its own variables. */
type Resolver = { resolve(variables: object, asker: Asker): object }['resolve']

/** By `doc_id`. */
export const STORED_QUERIES: Record<string, Resolver> = {
  '5271914272912633': composerRoot,
  '8781155251926028': attributes,
  '4412075928851021': shippingOptions,
  '5033081016747999': createListing,
  '4486923388093774': deleteListing,
  '6097985476929977': productPage,
  '4537032333046390': listingNode,
  '4553389871362805': listingNode,
  '3834472716646025': listingNode,
  '4987728437942946': sellingList,
  '6222877017763459': sellingList,
  '5125009317579194': nothingToTell,
  '5171538772900104': nothingToTell,
  '3846278275392187': nothingToTell,
  '3904589263003649': nothingToTell,
  '5155463651177456': nothingToTell,
}
