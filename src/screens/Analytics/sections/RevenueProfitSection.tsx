/*
 * Draws revenue and profit over time as two lines in one chart, below a header with the total of
 * each. OverTime builds one series object for each and gives it to both the header and the chart,
 * so a total and its line share their colour and points. The totals are added up from those
 * points, not asked of the search engine.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { useMoney } from '#/core/session/useMoney'
import { CustomLineChart, type Series } from '../charts/CustomLineChart'
import { Legend } from '../charts/Legend'
import type { RevenueAndProfit } from '../search/AnalyticsAPI'
import { hasData, totalOf } from '../search/chartData'
import { useAnalyticsChart } from '../search/useAnalyticsChart'
import { ChartSection, NoResult } from './ChartSection'

export function RevenueProfitSection() {
  const chart = useAnalyticsChart((api, filters) => api.getRevenueAndProfitOverview(filters))
  return (
    <ChartSection
      title="Revenue & Profit"
      testID="revenueAndProfit-section"
      chart={chart}
      placeholderHeight={400}
    >
      {(chartData) => <OverTime {...chartData} />}
    </ChartSection>
  )
}

function OverTime({ dataRevenue, dataProfit }: RevenueAndProfit) {
  // Looks at the values, not at the length of the lists: the histogram also returns empty
  // intervals, so a period without sales still has points, at 0.
  if (!hasData(dataRevenue) && !hasData(dataProfit)) return <NoResult showImage />
  const revenue = { title: 'Revenue', color: colors.blueDarkPlus3, areaOpacity: 0.3, points: dataRevenue }
  const profit = { title: 'Profit', color: colors.tralixSuccess, areaOpacity: 0.41, points: dataProfit }
  return (
    <>
      <ChartHeader revenue={revenue} profit={profit} />
      <CustomLineChart series={[revenue, profit]} />
    </>
  )
}

function ChartHeader({ revenue, profit }: Record<'revenue' | 'profit', Series>) {
  return (
    <Container horizontal flexWrap="wrap" gap="x3">
      <Total caption="TOTAL REVENUE" series={revenue} />
      <Total caption="TOTAL PROFIT" series={profit} />
    </Container>
  )
}

/** Is also the legend of its line. A long amount takes the whole width instead of being cut. */
function Total({ caption, series }: { caption: string; series: Series }) {
  // totalOf rounds the sum to the cent before it is formatted, so points of 0.1 and 0.2 make 0.3
  // and not 0.30000000000000004.
  const money = useMoney()
  return (
    <Container gap="x1" style={{ flexGrow: 1 }}>
      <Legend color={series.color}>
        <Txt.Caption color={colors.blackLightPlus1}>{caption}</Txt.Caption>
      </Legend>
      <Txt.Display tabular>{money(totalOf(series.points))}</Txt.Display>
    </Container>
  )
}
