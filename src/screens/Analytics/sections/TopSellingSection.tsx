/*
 * Ranks what sold by category, sub-category and brand, each in its own card with a bar chart. The
 * list of charts sets the order of the cards and ties each title to the key of its ranking in the
 * answer.
 */
import { HorizontalBarChart } from '../charts/HorizontalBarChart'
import type { TopSeller, TopSellingKey } from '../search/chartData'
import { useAnalyticsChart } from '../search/useAnalyticsChart'
import { ChartSection, NoResult } from './ChartSection'
import { subCategoryLabelNormalizer } from './subCategoryLabelNormalizer'

const TOP_SELLING_CHARTS: { key: TopSellingKey; title: string }[] = [
  { key: 'CATEGORY', title: 'Top Selling Category' },
  { key: 'SUBCATEGORY', title: 'Top Selling Sub-category' },
  { key: 'BRAND', title: 'Top Selling Brands' },
]

/** Three cards from one search: they load, fail and reload together. */
export function TopSellingSection() {
  const chart = useAnalyticsChart((api, filters) => api.getTopSelling(filters))
  // The testID follows the title: "Top Selling Brands" gives
  // horizontal-bar-chart-top-selling-brands, so a reworded title changes it.
  return TOP_SELLING_CHARTS.map(({ key, title }) => (
    <ChartSection
      key={key}
      title={title}
      testID={`horizontal-bar-chart-${title.replaceAll(' ', '-').toLowerCase()}`}
      chart={chart}
      placeholderHeight={400}
    >
      {(chartData) => <Ranking sellers={chartData[key]} />}
    </ChartSection>
  ))
}

/**
 * An empty list and one with nothing but zero counts both end in the notice.
 */
function Ranking({ sellers }: { sellers: TopSeller[] }) {
  if (!sellers.some(({ count }) => count > 0)) return <NoResult />
  return (
    <HorizontalBarChart
      bars={sellers.map((one) => ({ ...one, label: subCategoryLabelNormalizer(one.label) }))}
    />
  )
}
