import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { isExtensionMarketplace } from '#/model/marketplaces/marketplaces'
import { ExtensionWarning } from '../ExtensionWarning'
import { useSaleDetectionSelectors } from '../store/saleDetectionContexts'
import { useSDMarketsEnabled } from '../useSDMarketsEnabled'
import { SaleDetectionToggle } from './SaleDetectionToggle'

/** On the card of a connected marketplace: the switch, or why there is none. */
export function SaleDetectionSetting({ marketplaceID }: { marketplaceID: string }) {
  const hasSaleDetection = useIsFlagEnabled('SALE_DETECTION_MOBILE')
  const isOffered = useSDMarketsEnabled().includes(marketplaceID)
  const { hasActiveConnection } = useSaleDetectionSelectors()

  if (!hasSaleDetection || !isOffered) return null
  if (isExtensionMarketplace(marketplaceID) && !hasActiveConnection()) return <ExtensionWarning />
  return <SaleDetectionToggle marketplaceID={marketplaceID} />
}
