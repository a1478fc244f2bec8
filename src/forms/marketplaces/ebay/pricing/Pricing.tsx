/*
 * Draws the eBay pricing section for an auction or a fixed price. The format picks the branch of
 * pricingFormatDetails that the fields are bound to, along with the durations on offer and which
 * prices are required. Changing it also adjusts the listing quantity through
 * useQuantityFollowsFormat.
 */
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { usePricingFormat } from '#/forms/fields/quantity/usePricingFormat'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { marketplacePath } from '#/model/fieldPaths'
import { fixedDurationOptions } from '#/model/initial/ebayOptions'
import { EBAY_DURATION_HELPER } from '#/model/marketplaces/constants/ebay'
import { isAuctionFormat } from '#/model/marketplaces/ebayPricingFormat'
import { useQuantityFollowsFormat } from './useQuantityFollowsFormat'

const specific = marketplacePath.ebay.getMarketplaceSpecificName

/**
 * The values are the listing type codes eBay uses; 'Chinese' is its code for an auction.
 */
const pricingFormatOptions = [
  { value: 'Chinese', label: 'Auction Style' },
  { value: 'FixedPriceItem', label: 'Fixed Price' },
]

/**
 * The number 3, for instance, gives the value Days_3 with the label 3 Days.
 */
const auctionDurationOptions = [3, 5, 7, 10].map((days) => ({ value: `Days_${days}`, label: `${days} Days` }))

/** Each format keeps its own values, so that trying the other one loses nothing. */
export function Pricing() {
  // Whatever else an imported listing holds is validated and listed as a fixed price.
  const isAuction = isAuctionFormat(usePricingFormat())
  // For startingPrice in an auction, the path inside the eBay specifics is
  // pricingFormatDetails.auction.startingPrice. After a switch to fixed price, the same helper
  // points to the fixedPrice branch.
  const detail = (field: string) =>
    specific(`pricingFormatDetails.${isAuction ? 'auction' : 'fixedPrice'}.${field}`)
  const money = (label: string, field: string) =>
    ({ type: 'text', currency: true, label, name: detail(field) }) as const
  // Reads the checkbox of the current format, so allowing offers on an auction does not open the
  // offer rows for a fixed price.
  const takesOffers = Boolean(useFieldValue(detail('allowBestOffer')))
  useQuantityFollowsFormat(isAuction)

  // Entries that are false stand for rows not shown. Buy It Now is optional beside an auction's
  // starting price, but is the required price of a fixed listing, where it moves up from order 222
  // to 221. The duration can be changed just for auctions.
  return (
    <BaseItemSectionForm
      title="Pricing"
      fieldsProps={[
        {
          type: 'dropdown',
          order: 219,
          label: 'Pricing Format',
          name: specific('pricingFormat'),
          required: true,
          options: pricingFormatOptions,
        },
        {
          type: 'dropdown',
          order: 220,
          label: 'Duration',
          name: detail('duration'),
          required: true,
          readonly: !isAuction,
          options: isAuction ? auctionDurationOptions : fixedDurationOptions,
          helperText: EBAY_DURATION_HELPER,
        },
        isAuction && { ...money('Starting Price', 'startingPrice'), order: 221, required: true },
        { ...money('Buy It Now Price', 'buyItNowPrice'), order: isAuction ? 222 : 221, required: !isAuction },
        { type: 'checkbox', order: 223, label: 'Allow Best Offer', name: detail('allowBestOffer') },
        takesOffers && { ...money('Accept offers of at least', 'acceptOffersOfAtLeast'), order: 224 },
        takesOffers && { ...money('Decline offer lower than', 'declineOffersLowerThan'), order: 225 },
      ]}
    />
  )
}
