import { Page } from '#/components/layout/Page'
import { MarketplacesConnectionList } from './MarketplacesConnectionList'

export function MarketplaceConnections() {
  return (
    <Page testID="Connect your marketplaces" paddingT="x3" paddingB="x12">
      <MarketplacesConnectionList />
    </Page>
  )
}
