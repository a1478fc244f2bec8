/*
 * Nests the stores that the signed-in screens share. They live as long as this component stays
 * mounted: RootSwitch keys its parent by the user's id, so another id discards them all and builds
 * new ones. No data of one seller is carried over in their state to the next.
 */
import type { PropsWithChildren } from 'react'
import { PopupViewsContext } from '#/components/Popup/popupContexts'
import { HTTPClientProvider } from '#/core/http/HTTPClientProvider'
import { LabelsProvider } from '#/item/labels/LabelsProvider'
import { TemplatesProvider } from '#/item/templates/TemplatesProvider'
import { ConnectionsProvider } from '#/marketplaces/connections/ConnectionsProvider'
import { AnalyticsProvider } from '#/screens/Analytics/store/analyticsStore'
import { InventoryProvider } from '#/screens/Inventory/store/InventoryProvider'
import { popupViews } from '#/screens/Popups/popupViews'
import { SaleDetectionProvider } from '#/screens/SaleDetection/store/SaleDetectionProvider'
import { SendOffersGlobalProvider } from '#/screens/SendOffers/SendOffersGlobalProvider'

/** The stores of a signed-in seller, which start anew at each sign-in. Each may use those outside it. */
export function AuthenticatedAppProviders({ children }: PropsWithChildren) {
  // Moving a provider outwards takes from it the stores it passes. The popup views come in through
  // a context, so the popup components need not import the screens.
  return (
    <PopupViewsContext value={popupViews}>
      <HTTPClientProvider>
        <LabelsProvider>
          <AnalyticsProvider>
            <ConnectionsProvider>
              <InventoryProvider>
                <SaleDetectionProvider>
                  <TemplatesProvider>
                    <SendOffersGlobalProvider>{children}</SendOffersGlobalProvider>
                  </TemplatesProvider>
                </SaleDetectionProvider>
              </InventoryProvider>
            </ConnectionsProvider>
          </AnalyticsProvider>
        </LabelsProvider>
      </HTTPClientProvider>
    </PopupViewsContext>
  )
}
