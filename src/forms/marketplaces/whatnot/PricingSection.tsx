/*
 * Shows how a Whatnot listing is sold: the sales format, one price and, for an auction, the end
 * time. The stored format decides which price field is shown and whether there is an end time. The
 * two prices have separate paths, so a change of format does not write one over the other.
 */
import { extractLocalDate } from '#/core/dates/printDates'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { money } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useSettledField } from '#/forms/values/useSettledField'
import { marketplacePath } from '#/model/fieldPaths'
import { salesFormatOptions } from '#/model/marketplaces/constants/whatnot'

const { getMarketplaceSpecificName } = marketplacePath.whatnot
const FORMAT = getMarketplaceSpecificName('pricing.format')
const PRICE = getMarketplaceSpecificName('pricing.details.buyItNow.price')
const STARTING_PRICE = getMarketplaceSpecificName('pricing.details.auction.startingPrice')
const END_TIME = getMarketplaceSpecificName('pricing.details.auction.endTime')
/**
 * Being falsy, it also ends the settling below: once it is stored, the callback returns it
 * unchanged.
 */
const NO_END_TIME = 0

/**
 * Shared by both price rows, which add only a label and a path.
 */
const price = { ...money, order: 203, required: true }

export function PricingSection() {
  const format = useFieldValue(FORMAT)
  // As in validation, a listing without a format sells at a fixed price.
  const isAuction = format === 'auction'
  // An end time is cleared only when the format is explicitly `buyItNow`. A listing without a
  // format shows the fixed price too, but keeps its end time.
  useSettledField(END_TIME, (endTime) => (format === 'buyItNow' && endTime ? NO_END_TIME : endTime))

  return (
    <BaseItemSectionForm
      title="Pricing"
      fieldsProps={[
        {
          type: 'dropdown',
          order: 202,
          label: 'Sales Format',
          name: FORMAT,
          required: true,
          options: salesFormatOptions,
        },
        isAuction
          ? { ...price, label: 'Starting Price', name: STARTING_PRICE }
          : { ...price, label: 'Price', name: PRICE },
        isAuction && {
          type: 'date',
          order: 204,
          label: 'End Time',
          name: END_TIME,
          required: true,
          time: true,
          minDate: extractLocalDate(new Date()),
        },
      ]}
    />
  )
}
