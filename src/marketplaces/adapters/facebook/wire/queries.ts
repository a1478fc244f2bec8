/*
 * Turns a named operation and its input into the form fields of one request to Facebook. A table
 * keyed by operation holds the identifier of each stored query, its friendly name and a function
 * that shapes the input into variables, with small helpers for the shapes that several of them
 * share. toPayload looks up the entry, runs its function and writes the variables as JSON text.
 * Nothing is sent from here, and inputs are checked by their types alone.
 */
import { FACEBOOK, filterMappers } from '#/model/marketplaces/constants/facebook'

export type PackageWeight = { unit: string; value: number }

/** The form fields of one request, without the page token. */
export type Payload = { fb_api_req_friendly_name: string; [field: string]: string }

type Priced = { categoryId: string; price: string }
type Currency = { currencyCode: string }
type Listed = { listedID: string }
type ListingId = { listingId: string }
/**
 * Every field may be left out; sellingPage then fills in the default.
 */
type SellingPage = {
  count?: number
  filter?: (typeof filterMappers)[keyof typeof filterMappers]
  lastCursor?: string | null
  order?: (typeof FACEBOOK.order)[keyof typeof FACEBOOK.order]
}

/**
 * The input of each operation, and the source of the operation names. The table below is mapped
 * over these keys, so a key added here without an entry there does not compile.
 */
export type Inputs = {
  delistQueryMutation: { for_sale_item_id: string; actor_id: string }
  getShippingEligibilityCheck: Priced & Currency & Partial<ListingId>
  getIncentivePromotionCheck: Priced & Currency & { scale?: number }
  getRootComponentCreate: object
  getRootComponentEdit: Listed
  getPrepaidLabelRates: Priced & Currency
  getShippingCarriers: Priced & { bigWeight: PackageWeight; smallWeight: PackageWeight }
  getAttributesSection: { categoryId: string }
  getSellingFastContent: SellingPage
  getSellingFastContentPaginated: SellingPage
  createStoryMutation: { facebookItem: object }
  getDeleteMeta: ListingId
  getItemMenuMeta: ListingId
  getDeleteReportDialogMeta: ListingId
  getPackageWeight: Priced
  getItemDetails: Listed
  getUserLanguageSettings: object
}

export type Operation = keyof Inputs

/**
 * The context given to variables offers the currency only. Anything else that a query needs has to
 * come with its input.
 */
type PersistedQuery<Input> = {
  doc_id: string
  fb_api_req_friendly_name: string
  /** Where the two fields of Facebook's newer pages stand, if the query has them. */
  comet?: 'first' | 'last'
  variables(input: Input, context: Currency): object
}

/**
 * The currency is a separate argument because it has two sources: some operations carry it in
 * their input and pass that twice, others take it from the context. Category '12' at price '20'
 * with 'USD' gives category_id '12' and item_price { currency: 'USD', price: '20' }.
 */
const product = ({ categoryId, price }: Priced, { currencyCode }: Currency) => ({
  category_id: categoryId,
  item_price: { currency: currencyCode, price },
})

/**
 * A count of 0 is kept, since only null or undefined falls back to the default. An empty cursor,
 * however, becomes null like a missing one. The filter is spread in as fields of its own, next to
 * the count.
 */
const sellingPage = (page: SellingPage, defaultCount: number) => ({
  count: page.count ?? defaultCount,
  ...(page.filter ?? filterMappers.availableAndInStock),
  cursor: page.lastCursor || null,
  order: page.order ?? FACEBOOK.order.creationTimestampDesc,
})

/**
 * Both modes share these fixed values and differ in is_edit and the identifiers. Editing listing
 * '77' gives is_edit true and listingId '77', whereas creating sends '0' under both listing_id and
 * listingId.
 */
const composerRoot = (composer_mode: 'CREATE' | 'EDIT_LISTING', ids: object) => ({
  category_id: '0',
  composer_mode,
  has_prefetched_category: false,
  has_prefill_data: false,
  is_edit: composer_mode === 'EDIT_LISTING',
  ...ids,
  prefill_id: '0',
  scale: 1,
  delivery_types: ['in_person'],
})

/**
 * Creating and editing use the same stored query and tell themselves apart by their variables
 * alone. The const assertion keeps comet as the literal 'last'; widened to a string, it would not
 * fit PersistedQuery.
 */
const COMPOSER_ROOT = {
  doc_id: '5271914272912633',
  fb_api_req_friendly_name: 'CometMarketplaceComposerRootComponentQuery',
  comet: 'last',
} as const

/** The queries that are stored at Facebook, with their variables as Facebook's own pages send them. */
export const RequestDefaults: { [Name in Operation]: PersistedQuery<Inputs[Name]> } = {
  delistQueryMutation: {
    doc_id: '4486923388093774',
    fb_api_req_friendly_name: 'useCometMarketplaceForSaleItemDeleteMutation',
    // Needs the seller as well as the item: actor_id comes from the input, not from the context.
    variables: ({ for_sale_item_id, actor_id }) => ({
      input: {
        batch_delete_variants: true,
        for_sale_item_id,
        referral_surface: null,
        surface: 'MARKETPLACE_PAGE_SELLING',
        actor_id,
        client_mutation_id: '1',
      },
    }),
  },
  getShippingEligibilityCheck: {
    doc_id: '5125009317579194',
    fb_api_req_friendly_name: 'useListingShippableEligibilityCheckQuery',
    // Without a listingId the last field is undefined, and JSON.stringify in toPayload then leaves
    // it out altogether.
    variables: (input) => ({
      params: { ...product(input, input), title: '', original_for_sale_item_id: input.listingId },
    }),
  },
  getIncentivePromotionCheck: {
    doc_id: '5171538772900104',
    fb_api_req_friendly_name: 'useMarketplaceComposerIncentivePromotionQuery',
    // The currency comes from the input here, and the scale is 1 unless the input names another.
    variables: (input) => ({
      params: { ...product(input, input), title: '', shipping_cost_option: 'BUYER_PAID_SHIPPING' },
      scale: input.scale ?? 1,
    }),
  },
  getRootComponentCreate: {
    ...COMPOSER_ROOT,
    variables: () => composerRoot('CREATE', { listing_id: '0', listingId: '0' }),
  },
  getRootComponentEdit: {
    ...COMPOSER_ROOT,
    variables: ({ listedID }) => composerRoot('EDIT_LISTING', { listingId: listedID }),
  },
  getPrepaidLabelRates: {
    doc_id: '3846278275392187',
    fb_api_req_friendly_name: 'useBuildShippingLabelOptions_PrepaidLabelRatesQuery',
    variables: (input) => ({
      productItemParams: { ...product(input, input), shipping_cost_option: 'BUYER_PAID_SHIPPING', title: '' },
    }),
  },
  getShippingCarriers: {
    doc_id: '4412075928851021',
    fb_api_req_friendly_name: 'useMarketplaceComposerCalculatedShippingOptionsQuery',
    // The attributes are a JSON text inside the variables, so they are encoded a second time with
    // the rest. The item stands under eligibility_params, beside the weights, and its currency
    // comes from the context.
    variables: (input, context) => ({
      params: {
        eligibility_params: { attribute_data_json: '{}', ...product(input, context) },
        shipping_package_weight: { big_weight: input.bigWeight, small_weight: input.smallWeight },
      },
    }),
  },
  getAttributesSection: {
    doc_id: '8781155251926028',
    fb_api_req_friendly_name: 'useMarketplaceComposerAttributesQuery',
    comet: 'last',
    // The field is spelled categoryID here, unlike the category_id of the queries that describe a
    // product.
    variables: ({ categoryId }) => ({ categoryID: categoryId }),
  },
  getSellingFastContent: {
    doc_id: '4987728437942946',
    fb_api_req_friendly_name: 'CometMarketplaceYouSellingFastContentContainerQuery',
    variables: (page) => ({
      ...sellingPage(page, FACEBOOK.defaultMaxPerPage),
      isBusinessOnMarketplaceEnabled: false,
      scale: 1,
      title_search: null,
    }),
  },
  getSellingFastContentPaginated: {
    doc_id: '6222877017763459',
    fb_api_req_friendly_name: 'MarketplaceYouSellingFastActiveSectionPaginationQuery',
    // Asks for twice as many items as the first query does, unless the page names its own count.
    variables: (page) => ({
      ...sellingPage(page, FACEBOOK.defaultMaxPerPage * 2),
      scale: 1,
      title_search: null,
    }),
  },
  createStoryMutation: {
    doc_id: '5033081016747999',
    fb_api_req_friendly_name: 'useCometMarketplaceListingCreateMutation',
    comet: 'first',
    // The input already holds the complete variables, in the form that toListItem builds, so
    // nothing is added.
    variables: ({ facebookItem }) => facebookItem,
  },
  getDeleteMeta: {
    doc_id: '4537032333046390',
    fb_api_req_friendly_name: 'MarketplaceDeleteUtilsQuery',
    variables: ({ listingId }) => ({ id: listingId }),
  },
  getItemMenuMeta: {
    doc_id: '4553389871362805',
    fb_api_req_friendly_name: 'CometMarketplaceYouFeedCardMoreMenuTargetQuery',
    variables: ({ listingId }) => ({ id: listingId }),
  },
  getDeleteReportDialogMeta: {
    doc_id: '3834472716646025',
    fb_api_req_friendly_name: 'CometMarketplaceSellerListingTransactionReportingDialogQuery',
    // This query alone takes its scale as a text.
    variables: ({ listingId }) => ({ scale: '1', id: listingId }),
  },
  getPackageWeight: {
    doc_id: '3904589263003649',
    fb_api_req_friendly_name: 'useMarketplaceComposerPackageDetailsEligibilityQuery',
    // Takes the currency from the context, as getShippingCarriers does, but sends no weights.
    variables: (input, context) => ({ params: { attribute_data_json: '{}', ...product(input, context) } }),
  },
  getItemDetails: {
    doc_id: '6097985476929977',
    fb_api_req_friendly_name: 'MarketplacePDPContainerQuery',
    // Only targetId depends on the input. The other values are fixed, including the location,
    // which is not the seller's.
    variables: ({ listedID }) => ({
      UFI2CommentsProvider_commentsKey: 'MarketplacePDP',
      canViewCustomizedProfile: true,
      disableDoublePDPFieldFetchFix: false,
      feedbackSource: 56,
      feedLocation: 'MARKETPLACE_MEGAMALL',
      location_latitude: 0,
      location_longitude: 0,
      location_radius: 0,
      location_vanity_page_id: '',
      pdpContext_isHoisted: false,
      pdpContext_trackingData: null,
      referralCode: null,
      relay_flight_marketplace_enabled: false,
      scale: 1,
      targetId: listedID,
      useDefaultActor: false,
      __relay_internal__pv__GKMarketplacePdpUfiPerfH12022relayprovider: false,
    }),
  },
  getUserLanguageSettings: {
    doc_id: '5155463651177456',
    fb_api_req_friendly_name: 'CometLanguageSettingsRootQuery',
    // The query takes no variables, yet the field is still sent, as the text '{}'.
    variables: () => ({}),
  },
}

/**
 * Texts rather than numbers, because a Payload holds form fields.
 */
const COMET_FIELDS = { __a: '1', __comet_req: '1' }

/**
 * The type parameter ties the input to the operation, so an input meant for another query is
 * refused by the compiler. The order of the fields is deliberate: comet places its two fields
 * before the variables or after the name, and a query without comet spreads false or undefined
 * comparisons into nothing. The response cache hashes the payload as JSON, where the order counts
 * too, so a changed order also changes the cache key.
 */
export function toPayload<Name extends Operation>(
  context: Currency,
  operation: Name,
  input: Inputs[Name],
): Payload {
  const { variables, comet, doc_id, fb_api_req_friendly_name } = RequestDefaults[operation]
  return {
    ...(comet === 'first' && COMET_FIELDS),
    variables: JSON.stringify(variables(input, context)),
    doc_id,
    fb_api_req_friendly_name,
    ...(comet === 'last' && COMET_FIELDS),
  }
}
