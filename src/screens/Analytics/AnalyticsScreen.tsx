/*
 * Lays out the analytics page for two places: its own tab and the settings stack. The route's name
 * tells which one it is in, and that decides the safe area and the filter route to open.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native'
import { useCallback } from 'react'
import { Page } from '#/components/layout/Page'
import { DateFilterSection } from './filters/DateFilterSection'
import { HeaderInfoSection } from './filters/HeaderInfoSection'
import { LabelsFilterSection } from './filters/LabelsFilterSection'
import { AverageSalePriceSection, SoldItemsByMarketplace } from './sections/marketplaceBarSections'
import { RevenueAndProfitByMktSection } from './sections/RevenueAndProfitByMktSection'
import { RevenueProfitSection } from './sections/RevenueProfitSection'
import { Summary } from './sections/Summary'
import { TopSellingSection } from './sections/TopSellingSection'
import { useAnalyticsActions } from './store/analyticsStore'

export function AnalyticsScreen() {
  // In the tab the route is called `AnalyticsHome`. The names must match those given to
  // `analyticsScreens`.
  const isInSettings = useRoute().name === 'Analytics'
  const { followCalendar } = useAnalyticsActions()
  // The callback must stay the same between drawings, or the effect would run at each one. `void`
  // drops the result, because a focus effect takes a returned value for its cleanup.
  useFocusEffect(useCallback(() => void followCalendar(), [followCalendar]))

  return (
    <Page testID="analytics-screen-container" gap="x3" safeArea={isInSettings}>
      <HeaderInfoSection />
      <DateFilterSection />
      <LabelsFilterSection opens={isInSettings ? 'AnalyticsLabelsFilter' : 'TralixLabels'} />
      <RevenueProfitSection />
      <Summary />
      <RevenueAndProfitByMktSection />
      <AverageSalePriceSection />
      <SoldItemsByMarketplace />
      <TopSellingSection />
    </Page>
  )
}
