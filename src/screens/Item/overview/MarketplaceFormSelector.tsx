/*
 * Renders the overview of one item: warnings first, then rows for the granted marketplaces, those
 * not yet supported, and a card for connecting more. One hook loads the grants and reports how
 * that went, while another sorts the marketplaces into the three groups. The groups are shown
 * independently, so a failed load adds an alert with a retry button and removes no rows.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { RowGroup } from '#/components/layout/RowGroup'
import { Alert } from '#/components/messages/Alert'
import { RetryButton } from '#/components/messages/RetryButton'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useGrantedMarketplacesOnLoadEffect } from '#/marketplaces/connections/useGrantedMarketplacesOnLoadEffect'
import { HideFormOnLoading } from '../form/HideFormOnLoading'
import { SaveFailure } from '../form/SaveFailure'
import { ErrorQuantitySaleRecord } from '../marketplace/ErrorQuantitySaleRecord'
import { ConnectMoreMarketsCard } from './ConnectMoreMarketsCard'
import { MarketplaceFormButton, UnsupportedMarketplaceRow } from './MarketplaceFormButton'
import { TralixFormButton } from './TralixFormButton'
import { UncertainListings } from './UncertainListings'
import { useOverviewSections } from './useOverviewSections'

const itemActionCopy =
  'Access quick actions like “Mark as Sold” via the three-dot menu. Tap on the logos to access the listing form.'

/** Where the item stands on each marketplace. The rows go by the last grants until the new ones have come. */
export function MarketplaceFormSelector() {
  // Mounting this screen is what starts the load. Its result is used here just for the error, the
  // retry and the hint below; the rows come from useOverviewSections.
  const grants = useGrantedMarketplacesOnLoadEffect()
  const { granted, notSupported, notConnected } = useOverviewSections()
  const { isNewItem } = useItemSelectors()
  // The flag hook stands first so that it runs on every render. The result governs the hint text,
  // the row of the general form and the menus together; without it the marketplace rows remain,
  // but have no menu.
  const hasMenus = useIsFlagEnabled('MOB_ITEM_ACTIONS') && !isNewItem()
  // Counts both kinds of row, so an item listed on just one unsupported marketplace gives 0 + 1
  // and is not told to connect a marketplace to start.
  const hasNoRow = granted.length + notSupported.length === 0

  // The blue hint also waits for the status loaded. Before that, having no row may merely mean
  // that the grants have not come, and after an error the alert already explains the gap. The card
  // for connecting more does not wait and shows as soon as notConnected has entries.
  return (
    <HideFormOnLoading>
      <Page safeArea gap="x3" paddingT="x3" testID="marketplace-overview">
        <SaveFailure />
        <ErrorQuantitySaleRecord />
        <UncertainListings />
        {hasMenus && (
          <>
            <Txt.Hint>{itemActionCopy}</Txt.Hint>
            <TralixFormButton />
          </>
        )}

        {granted.length > 0 && (
          <RowGroup testID="granted-marketplaces-section">
            {granted.map((id) => (
              <MarketplaceFormButton key={id} marketplaceID={id} hasMenu={hasMenus} />
            ))}
          </RowGroup>
        )}

        {grants.status === 'error' && (
          <>
            <Alert error text={grants.message} />
            <RetryButton onPress={grants.reload} />
          </>
        )}

        {notSupported.length > 0 && (
          <Container gap="x2" marginV="x2" testID="listed-on-not-supported-marketplaces-section">
            <Txt.Caption role="heading">Not yet supported</Txt.Caption>
            <RowGroup>
              {notSupported.map((id) => (
                <UnsupportedMarketplaceRow key={id} marketplaceID={id} />
              ))}
            </RowGroup>
          </Container>
        )}

        {notConnected.length > 0 && (
          <Container gap="x3" testID="not-connected-marketplaces-section">
            {hasNoRow && grants.status === 'loaded' && (
              <Alert blue text="Connect a marketplace to start listing" />
            )}
            <ConnectMoreMarketsCard marketplaces={notConnected} />
          </Container>
        )}
      </Page>
    </HideFormOnLoading>
  )
}
