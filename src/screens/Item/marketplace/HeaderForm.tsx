/*
 * Renders the sold-out warning, then a row with the form's title, listing status and logo, and
 * below it the item ID. The marketplaceID serves for the title, the listing lookup and the logo
 * alike, so general and marketplace forms share this code.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useItemSelectors } from '#/item/store/itemContexts'
import { firstStatusKey } from '#/model/item/ListingStatus'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import { ErrorQuantitySaleRecord } from './ErrorQuantitySaleRecord'

/** The first lines of the general form and of every marketplace's. */
export function HeaderForm({ marketplaceID }: { marketplaceID: MarketplaceOrGeneral }) {
  const { item, listing } = useItemSelectors()
  // Without an item or an ID this is undefined, and the whole ID line is left out, label included.
  const itemID = item()?.itemID

  // The warning takes no marketplaceID because it speaks of the item as a whole, so the same alert
  // can appear on every form with this header.
  return (
    <>
      <ErrorQuantitySaleRecord />
      <Container gap="x1">
        <Container horizontal alignItems="center" gap="x3">
          <Txt.Heading role="heading" aria-level={2} fill>
            {`${marketplaceNames(marketplaceID)} Form`}
          </Txt.Heading>
          <InventoryListingStatusBadge
            status={firstStatusKey(listing(marketplaceID)?.status)}
            onGrey
            testID={`${marketplaceID}-badge`}
          />
          <MarketplaceLogo marketplaceID={marketplaceID} size={30} />
        </Container>
        {itemID ? (
          <Container horizontal flexWrap="wrap" gap="x2">
            <Txt.Hint bold>Tralix Item ID</Txt.Hint>
            <Txt.Hint selectable>{itemID}</Txt.Hint>
          </Container>
        ) : null}
      </Container>
    </>
  )
}
