// Every field is optional: a listing holds only what its form, in the version of its day, has written.
import type { LabelledValue } from './GeneralDetails'
import type { ItemImage } from './ItemImage'

/** Forms store what was typed or chosen as text, where other writers store the number. */
type Numeric = number | string

type EbayPricing = {
  duration?: string
  buyItNowPrice?: string
  /** The empty text until the seller has decided. */
  allowBestOffer?: boolean | ''
  acceptOffersOfAtLeast?: string
  declineOffersLowerThan?: string
}

export type EbaySpecifics = {
  shippingPolicyId?: string
  paymentPolicyId?: string
  returnsPolicyId?: string
  returnPayedBy?: string
  returnWithin?: string
  returnRefundMethod?: string
  acceptReturns?: string
  shippingService?: string
  statusItem?: string
  shipping?: {
    cost?: string
    location?: string
    handling?: string
    type?: string
    method?: string
    freeShipping?: boolean
    acceptPickup?: boolean
    pickupFee?: string
  }
  paymentMethod?: string
  conditionDescription?: string
  paypalEmail?: string
  /** "Chinese" is eBay's word for an auction. */
  pricingFormat?: 'FixedPriceItem' | 'Chinese'
  pricingFormatDetails?: { auction?: EbayPricing & { startingPrice?: string }; fixedPrice?: EbayPricing }
  upc?: string
  /** The seller marked the UPC as not applicable. */
  upcNA?: boolean
  ISBN?: string
}

type EtsySpecifics = {
  listingState?: string
  renewalOption?: string
  quantity?: number
  shippingTemplateID?: string
  /** Old items hold one comma-separated text. */
  tags?: string[] | string
  materials?: string[]
  whoMade?: string
  isSupply?: boolean
  whenMade?: string
  whatIsIt?: string
  returnPolicyID?: Numeric | null
  listingType?: string
  isPersonalizable?: boolean
  personalizationInstructions?: string
  personalizationIsOptional?: boolean
  personalizationCharCountMax?: Numeric
}

type PoshmarkSpecifics = {
  originalPrice?: string
  costPriceAmount?: string
  otherInfo?: string
  discountShipping?: { id?: string }
}

export type MercariSpecifics = {
  tags?: string[] | string
  smartPricing?: boolean
  floorPrice?: string
  shipping?: {
    deliveryMethod?: string
    /** The zip code that the item ships from. */
    location?: string
    payerId?: Numeric
    freeShippingLabelId?: Numeric
    /** The shipping class. */
    carrierId?: Numeric
    localDeliveryPartnerIds?: Numeric[]
  }
  /** The address that the item ships from. */
  mercariLocalInformation?: string
}

type GrailedShippingRegion = { amount: Numeric; enabled: boolean }

export type GrailedSpecifics = {
  hashtags?: string[] | string
  makeoffer?: boolean
  paypal_id?: string
  buynow?: boolean
  currency?: string
  minimum_price?: string
  smart_price?: boolean
  measurementType?: 'in' | 'cm'
  measurements?: Record<string, Numeric>
  shipping?: Record<string, GrailedShippingRegion>
  shippingForm?: {
    label?: string
    method?: string
    address?: Numeric
    freeShipping?: boolean
    signatureConfirmation?: boolean
  }
}

type DepopShippingMethod = {
  shippingProviderId?: string
  payer?: string
  parcelSizeId?: string
  shipFromAddressId?: Numeric
}

export type DepopSpecifics = {
  priceCurrency?: string
  shippingMethods?: DepopShippingMethod[]
  age?: string[]
  source?: string[]
  style?: string[]
  shippingMethod?: string
  nationalShippingCost?: string
  internationalShippingCost?: string
  location?: {
    geoLat?: number
    geoLng?: number
    address?: string
    countryCode?: string
    id?: string
    zipCode?: string
  }
}

type TradesySpecifics = {
  slug?: string
  pricing?: { smartPrice?: boolean; lowestPrice?: string; retail?: string }
  condition?: { list?: string; tags?: string; wear?: string; barcodeUpc?: string; note?: string }
  shipping?: { flag?: string; packageType?: string; price?: string; option?: string }
}

export type KidizenSpecifics = {
  quantity?: string
  /** Despite its name, true marks the item as bundle-only. */
  canBePurchasedAlone?: boolean
  excludedFromDiscount?: boolean
  returnAddress?: { fullName?: string; address?: string; city?: string; state?: string; zipcode?: string }
}

export type FacebookSpecifics = {
  deliveryMethod?: 'shipping_and_local' | 'shipping_only' | 'local_only'
  shippingOption?: 'free_prepaid_label' | 'own_label' | 'prepaid_label'
  /** The seller pays for the shipping. */
  freeShipping?: boolean
  location?: { objectID?: string; _geoloc?: { lat?: number; lng?: number } }
  packageWeight?: { POUND?: Numeric; OUNCE?: Numeric } | null
  packageWeightSetup?: { value: string; label: string; min: number; max: number }[]
  packageWeightLabel?: string
  carrier?: string
  shippingRate?: string
  allowOffers?: boolean
  minimumPrice?: string
  hideFromFriends?: boolean
}

type ShopifySpecifics = {
  /** The form stores the identifier; the seller's defaults store a record. */
  location?: string | { id: string }
  barcode?: string
  comparePrice?: string
  customProductType?: string
  chargeTaxes?: boolean
  collections?: LabelledValue[]
  inventory?: { track?: boolean; quantity?: number; continueSellingWithoutStock?: boolean }
  /** The weight is in decimal pounds. */
  shipping?: { physicalProduct?: boolean; weight?: string; weightUnit?: string }
}

type VestiaireSpecifics = {
  draftId?: string
  /** Vestiaire's own identifier of the currency. */
  currency?: string
  shipping?: string
  vintage?: boolean
  origin?: string
  originDetails?: string
  yearOfPurchase?: string
  serialNumber?: string
  packing?: string
  proofOfOrigin?: ItemImage[]
  extraInfo?: { myPhotosMeetRequirements?: boolean; minImages?: number }
}

export type WhatnotSpecifics = {
  hazardousMaterial?: 'NOT_HAZARDOUS' | 'STANDARD' | 'LITHIUM_BATTERY'
  pricing?: {
    format?: 'buyItNow' | 'auction'
    details?: { buyItNow?: { price?: string }; auction?: { endTime?: number; startingPrice?: string } }
  }
}

type NoSpecifics = Record<never, never>

export type MarketplaceSpecifics = {
  ebay: EbaySpecifics
  etsy: EtsySpecifics
  poshmark: PoshmarkSpecifics
  mercari: MercariSpecifics
  grailed: GrailedSpecifics
  depop: DepopSpecifics
  tradesy: TradesySpecifics
  kidizen: KidizenSpecifics
  facebook: FacebookSpecifics
  shopify: ShopifySpecifics
  sellhound: ShopifySpecifics
  vestiaire: VestiaireSpecifics
  vinted: NoSpecifics
  whatnot: WhatnotSpecifics
  sellwild: NoSpecifics
}
