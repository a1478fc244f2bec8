/*
 * Draws the average sale price and the number of sold items as bars, one per place of sale. Each
 * section sends the seller's marketplaces along with its request and gives the resulting chart
 * state to ChartSection, which calls its child with the entries. Both sections end in Bars, where
 * the entries are sorted and split into at most two charts.
 */
import { partition } from 'es-toolkit'
import type { ChartDetail } from '#/components/Popup/PopupViewProps'
import { VerticalBarChart } from '../charts/VerticalBarChart'
import { type ChartEntry, hasData } from '../search/chartData'
import { useAnalyticsChart } from '../search/useAnalyticsChart'
import { ChartSection, NoResult } from './ChartSection'
import { useTralixAnalyticsMarketplaces } from './useTralixAnalyticsMarketplaces'

export function AverageSalePriceSection() {
  const { marketplaces } = useTralixAnalyticsMarketplaces()
  const chart = useAnalyticsChart((api, filters) => api.getAverageSalePriceData(filters, marketplaces))
  return (
    <ChartSection
      title="Average Sale Price by Marketplace"
      testID="averageSalePrice-section"
      chart={chart}
      placeholderHeight={300}
    >
      {(entries) => <Bars entries={entries} type="price" />}
    </ChartSection>
  )
}

export function SoldItemsByMarketplace() {
  const { marketplaces } = useTralixAnalyticsMarketplaces()
  const chart = useAnalyticsChart((api, filters) => api.getSoldItemsByMarketplace(filters, marketplaces))
  return (
    <ChartSection
      title="Number of Sold Items by Marketplace"
      testID="soldItems-section"
      chart={chart}
      placeholderHeight={400}
    >
      {(entries) => <Bars entries={entries} type="items" />}
    </ChartSection>
  )
}

/** One chart for the marketplaces and one for the other places of sale, each only if something sold there. */
function Bars({ entries, type }: { entries: ChartEntry[]; type: ChartDetail['type'] }) {
  const { externals } = useTralixAnalyticsMarketplaces()
  if (!hasData(entries)) return <NoResult showImage />

  // Sorts a copy, because `sort` works in place and the entries belong to the chart's own data.
  const sorted = [...entries].sort((a, b) => a.key.localeCompare(b.key))
  // The matches come first in the pair. If `externals` holds "vinted" but not "ebay", the entry
  // "vinted" goes to `elsewhere` and "ebay" to `onMarketplaces`, both still in order of key.
  const [elsewhere, onMarketplaces] = partition(sorted, ({ key }) => externals.includes(key))
  return (
    <>
      {hasData(onMarketplaces) && <VerticalBarChart chartData={onMarketplaces} type={type} />}
      {hasData(elsewhere) && <VerticalBarChart chartData={elsewhere} type={type} />}
    </>
  )
}
