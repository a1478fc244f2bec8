import { Container } from '#/components/BaseElements/Container'
import { Page } from '#/components/layout/Page'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { hasMarketplaceForm, marketplaceForms } from '#/forms/marketplaces/marketplaceForms'
import { MediaSections } from '#/forms/media/MediaSections'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { SaleDetailsBox } from '#/screens/Sales/details/SaleDetailsBox'
import { Actions } from '../actions/bar/Actions'
import { useCategoryEventListener } from '../copies/useCategoryEventListener'
import { HideFormOnLoading } from '../form/HideFormOnLoading'
import { ConnectionStatus } from './ConnectionStatus'
import { HeaderForm } from './HeaderForm'
import { ListingInformation } from './ListingInformation'
import { useTrackFormViewed } from './useTrackFormViewed'

function MarketplaceFormEffects({ marketplaceID }: { marketplaceID: Marketplace }) {
  useTrackFormViewed(marketplaceID)
  useCategoryEventListener(marketplaceID)
  return null
}

/** One marketplace's copy of the item. */
export function MarketplaceForm({ route }: ScreenProps<'MarketplaceForm'>) {
  const { marketplaceID } = route.params
  if (!hasMarketplaceForm(marketplaceID)) return null
  const Sections = marketplaceForms[marketplaceID]

  return (
    <HideFormOnLoading>
      <Container fill testID={`${marketplaceID}-form`}>
        <Page>
          <HeaderForm marketplaceID={marketplaceID} />
          <SaleDetailsBox marketplaceID={marketplaceID} />
          <MediaSections marketplaceID={marketplaceID} />
          {Sections && <Sections />}
          <ListingInformation marketplaceID={marketplaceID} />
          <ConnectionStatus marketplaceID={marketplaceID} />
        </Page>
        <Actions marketplaceID={marketplaceID} />
        <MarketplaceFormEffects marketplaceID={marketplaceID} />
      </Container>
    </HideFormOnLoading>
  )
}
