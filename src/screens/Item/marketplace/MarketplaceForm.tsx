/*
 * Renders the form of the one marketplace named in the route. Once the ID has passed the support
 * check, it goes to the shared header, sale box and cards, to the marketplace's own sections,
 * which are looked up in a table, and to a component that runs effects and draws nothing. The
 * sections of the table also receive the function that saves the item.
 */
import { Container } from '#/components/BaseElements/Container'
import { Page } from '#/components/layout/Page'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { marketplaceForms } from '#/forms/marketplaces/marketplaceForms'
import { MediaSections } from '#/forms/media/MediaSections'
import { isSupportedMarketplace } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import type { HandledMarketplace } from '#/marketplaces/handler/MarketplaceHandler'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { SaleDetailsBox } from '#/screens/Sales/details/SaleDetailsBox'
import { Actions } from '../actions/bar/Actions'
import { useCategoryEventListener } from '../copies/useCategoryEventListener'
import { HideFormOnLoading } from '../form/HideFormOnLoading'
import { useSaveItem } from '../form/useSaveItem'
import { ConnectionStatus } from './ConnectionStatus'
import { HeaderForm } from './HeaderForm'
import { ListingInformation } from './ListingInformation'
import { useTrackFormViewed } from './useTrackFormViewed'

/**
 * Gives the two hooks a component of their own. In MarketplaceForm they would have to stand above
 * the early return and would then run for unsupported marketplaces too.
 */
function MarketplaceFormEffects({ marketplaceID }: { marketplaceID: Marketplace }) {
  useTrackFormViewed(marketplaceID)
  useCategoryEventListener(marketplaceID)
  return null
}

/**
 * Calls useSaveItem below the support check, for the same reason as the effects. Sections is
 * capitalized because JSX takes a lower-case tag for a built-in element.
 */
function OwnSections({ marketplaceID }: { marketplaceID: HandledMarketplace }) {
  const save = useSaveItem()
  const Sections = marketplaceForms[marketplaceID]
  return <Sections save={save} />
}

/** One marketplace's copy of the item. */
export function MarketplaceForm({ route }: ScreenProps<'MarketplaceForm'>) {
  const { marketplaceID } = route.params
  // An ID that is not supported gives an empty screen. The check has to come before the
  // marketplaceForms lookup, where an ID without an entry would give undefined as the component.
  if (!isSupportedMarketplace(marketplaceID)) return null

  return (
    <HideFormOnLoading>
      <Container fill testID={`${marketplaceID}-form`}>
        <Page>
          <HeaderForm marketplaceID={marketplaceID} />
          <SaleDetailsBox marketplaceID={marketplaceID} />
          {/* Vestiaire's photos stand in its own sections, where they wait for the draft. */}
          {marketplaceID !== 'vestiaire' && <MediaSections marketplaceID={marketplaceID} />}
          <OwnSections marketplaceID={marketplaceID} />
          <ListingInformation marketplaceID={marketplaceID} />
          <ConnectionStatus marketplaceID={marketplaceID} />
        </Page>
        <Actions marketplaceID={marketplaceID} />
        <MarketplaceFormEffects marketplaceID={marketplaceID} />
      </Container>
    </HideFormOnLoading>
  )
}
