/*
 * Decides what the card of a marketplace shows about Sale Detection: nothing, a warning, a failed
 * load with a retry, or the switch. The checks run in that order, and the first that applies wins.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { isExtensionMarketplace } from '#/model/marketplaces/marketplaces'
import { ExtensionWarning } from '../ExtensionWarning'
import { useSaleDetectionSelectors, useSaleDetectionState } from '../store/saleDetectionContexts'
import { useSaleDetectionAPI } from '../store/useSaleDetectionAPI'
import { useSDMarketsEnabled } from '../useSDMarketsEnabled'
import { SaleDetectionToggle } from './SaleDetectionToggle'

/** On the card of a connected marketplace: the switch, or why there is none. */
export function SaleDetectionSetting({ marketplaceID }: { marketplaceID: string }) {
  const hasSaleDetection = useIsFlagEnabled('SALE_DETECTION_MOBILE')
  const isOffered = useSDMarketsEnabled().includes(marketplaceID)
  const { hasActiveConnection } = useSaleDetectionSelectors()
  const { isLoaded, error } = useSaleDetectionState().config
  const { getConfig } = useSaleDetectionAPI()

  // Both the feature flag and the list of supported marketplaces must allow it.
  if (!hasSaleDetection || !isOffered) return null
  // Comes before the load error, since the switch would be of no use without a running extension.
  if (isExtensionMarketplace(marketplaceID) && !hasActiveConnection()) return <ExtensionWarning />
  // An error after a successful load does not hide the switch. With neither a result nor an error
  // yet, the switch's own loader shows.
  if (!isLoaded && error) {
    return (
      <LoadFailure
        message={`Your Sale Detection setting could not be loaded. ${error.message}`}
        onRetry={getConfig}
      />
    )
  }
  return <SaleDetectionToggle marketplaceID={marketplaceID} />
}
