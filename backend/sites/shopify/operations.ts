/*
 * Answers the GraphQL operations of the shop's admin, each by its name in `OPERATIONS`. A product
 * is made in steps: `UploadMedia` hands out storage keys, `CreateProduct` turns the uploaded
 * photos and the product into a listing, and `AddPublications` marks it as published. Operations
 * that change a product run through `mutation`, which reports validation errors as `userErrors`
 * instead of failing the call. The listings and the staged sizes in `backend` are the state they
 * share.
 */
import { sortBy } from 'es-toolkit'
import type { Context } from 'hono'
import { ValidationError } from 'yup'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import type { Backend } from '../../Backend'
import { randomId } from '../../randomId'
import { uploadSignature } from '../frame/findSession'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import { photoPath, type SiteListing } from '../frame/SiteListings'
import { describeProduct, productSchema } from './product'
import { COLLECTIONS, locationsOf, PUBLICATION } from './store'

interface Call {
  backend: Backend
  c: Context<SiteEnv>
  session: SiteSession
}

/** Those of all the operations; each sends its own. */
interface Variables {
  id: string
  input: { fileSize: string; publicationId: string }[]
  product: { id: string; status: string }
  media: { originalSource: string }[]
  locationId: string
  handle: string
  first: number
  query: string
}

const STORAGE = `${marketplaceOrigins['shopify-uploads']}/staged`

/** The size in bytes that each staged photo was announced with, by its key. */
export const stagedSizesOf = (backend: Backend) => backend.records<number>('shopifyStagedSizes')

/**
 * Wraps a list the way GraphQL connections do: [a, b] becomes { edges: [{ node: a }, { node: b }]
 * }.
 */
const edges = (nodes: object[]) => ({ edges: nodes.map((node) => ({ node })) })

/** The `data` of each answer, by the operation's name. */
export const OPERATIONS: Record<string, (call: Call, variables: Variables) => object> = {
  AdminProductDetails_0: ({ c }) => ({
    merchantLocations: edges(locationsOf(c)),
    publications: edges([PUBLICATION]),
  }),

  CombinedChannels: ({ c }) => ({ locations: edges(locationsOf(c)) }),

  CollectionsFind(_, { first, query }) {
    // Only a query for exactly one collection type finds anything, such as
    // "collection_type:custom"; other queries give an empty list. The sorting comes before the
    // cut, so `first` keeps the earliest titles.
    const found = COLLECTIONS.filter(({ type }) => query.trim() === `collection_type:${type}`)
    return { collections: edges(sortBy(found, ['title']).slice(0, first)) }
  },

  unnamed({ backend, session }, { handle }) {
    const product = backend.siteListings.withSlug('shopify', handle)
    // Another seller's product is answered with null, just like a handle that does not exist.
    const isOwn = product?.seller === session.account.username
    return { productByHandle: isOwn ? { id: SHOPIFY.productGlobalId(product.id) } : null }
  },

  UploadMedia: ({ backend, session }, { input }) => ({
    stagedUploadsCreate: {
      stagedTargets: input.map(({ fileSize }) => {
        // Each photo gets a key of its own, under which its announced size is recorded for the
        // account. `CreateProduct` later receives the `resourceUrl` as a media source and takes
        // the key out of it again.
        const key = randomId()
        stagedSizesOf(backend).set(session.account.id, Number(fileSize), key)
        const parameters = [
          { name: 'key', value: key },
          { name: 'signature', value: uploadSignature(session) },
        ]
        return { url: STORAGE, resourceUrl: `${STORAGE}/${key}`, parameters }
      }),
      userErrors: [],
    },
  }),

  CreateProduct: (call, variables) => ({ productCreate: mutation(call, () => create(call, variables)) }),

  AddPublications: (call, { id, input }) => ({
    publishablePublish: mutation(call, () => {
      // The product is looked up inside the callback, so that an objection to it is caught by
      // `mutation`.
      const product = ownProduct(call, id)
      if (input[0]?.publicationId !== PUBLICATION.id) objectTo('Publication does not exist')
      // A new object is built, so the stored `sent` is not changed in place. The added
      // `publicationId` is the key that `isPublished` looks for.
      const sent = Object.assign({}, product.sent, { publicationId: PUBLICATION.id })
      return call.backend.siteListings.update(product, { sent })
    }),
  }),

  UpdateProduct: (call, { product: { id, status }, locationId }) => ({
    productUpdate: mutation(call, () => {
      const product = ownProduct(call, id)
      // Archiving is the one update supported, and it needs a location; the listing is then stored
      // as delisted.
      if (status !== 'ARCHIVED' || !locationId) objectTo('Only archiving at a location is possible here')
      return call.backend.siteListings.update(product, { status: 'delisted' })
    }),
  }),
}

/**
 * It throws the same error type as the schemas, which `mutation` turns into `userErrors`. The
 * return type `never` lets it stand after `??` where a value is expected.
 */
function objectTo(message: string): never {
  throw new ValidationError(message)
}

/** A mutation answers with its product, or with what it objects to. */
function mutation({ c }: Call, change: () => SiteListing) {
  try {
    // The refusal is taken before `change` runs, so a refused mutation leaves the listings as they
    // were.
    const refusal = c.var.takeRefusal('validationError')
    if (refusal) objectTo(refusal.detail ?? 'The product is not valid')
    return { product: { id: SHOPIFY.productGlobalId(change().id) }, userErrors: [] }
  } catch (error) {
    // Only validation errors become part of the answer; anything else is passed on to the caller.
    if (!ValidationError.isError(error)) throw error
    return { product: null, userErrors: error.errors.map((message) => ({ message })) }
  }
}

/**
 * The search covers the seller's own listings and compares global ids, so another seller's product
 * counts as one that does not exist.
 */
function ownProduct({ backend, session }: Call, globalId: string): SiteListing {
  const products = backend.siteListings.of(session.account)
  return (
    products.find(({ id }) => SHOPIFY.productGlobalId(id) === globalId) ?? objectTo('Product does not exist')
  )
}

/** The product is active at once, though the storefront shows it only when it is published. */
function create({ backend: { siteListings: listings }, c, session }: Call, sent: Variables): SiteListing {
  // Without `abortEarly` the schema gathers all its complaints, and the answer lists each as a
  // `userErrors` entry.
  const product = productSchema.validateSync(sent.product, { abortEarly: false })
  // A location that is missing or not among the shop's own fails the check below.
  const locationId = product.variants[0]?.inventoryQuantities[0]?.locationId
  if (!locationsOf(c).some(({ id }) => id === locationId)) objectTo('Location does not exist')
  // Cutting off the storage address leaves the key: `STORAGE` followed by "/abc" gives "abc". A
  // source from elsewhere stays whole and has to match a stored photo as it is.
  const keys = sent.media.map(({ originalSource }) => originalSource.replace(`${STORAGE}/`, ''))
  if (!keys.every((key) => listings.photo(key))) objectTo('Media could not be found')

  const content = { ...describeProduct(product), photos: keys.map(photoPath) }
  // The listing is created only after all checks, so a rejected product leaves nothing behind.
  // `sent` is stored for `isPublished` and `AddPublications` to use.
  return listings.create(session.account, listings.newId('shopify'), { ...content, status: 'live', sent })
}
