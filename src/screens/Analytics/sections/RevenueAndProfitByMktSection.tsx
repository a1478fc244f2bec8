/*
 * Shows how revenue and profit spread over the marketplaces: a legend, two donuts and a list of
 * losses. One search brings both lists of entries, and each part takes its share of them, the
 * legend the marketplaces with revenue and the loss list those with a negative profit.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, sizes } from '#/components/theme'
import { useMoney } from '#/core/session/useMoney'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { Donut } from '../charts/Donut'
import { Legend } from '../charts/Legend'
import { type ChartEntry, hasData } from '../search/chartData'
import { useAnalyticsChart } from '../search/useAnalyticsChart'
import { ChartSection, NoResult } from './ChartSection'
import { useTralixAnalyticsMarketplaces } from './useTralixAnalyticsMarketplaces'

export function RevenueAndProfitByMktSection() {
  const { marketplaces } = useTralixAnalyticsMarketplaces()
  const chart = useAnalyticsChart((api, filters) => api.getRevenueAndProfitByMkt(filters, marketplaces))
  // One value above zero in either list is enough for the charts. A marketplace with a revenue of
  // 20 and a profit of -5 gets them drawn, and its -5 appears under Losses as well.
  return (
    <ChartSection
      title="Marketplace Revenue & Profit"
      testID="revenueAndProfitByMkt-section"
      chart={chart}
      placeholderHeight={300}
    >
      {({ dataRevenue, dataProfit }) =>
        hasData(dataRevenue) || hasData(dataProfit) ? (
          <>
            <LabelsSection entries={dataRevenue.filter(({ value }) => value > 0)} />
            <Donut caption="REVENUE" entries={dataRevenue} />
            <Donut caption="PROFIT" entries={dataProfit} />
            <Losses entries={dataProfit.filter(({ value }) => value < 0)} />
          </>
        ) : (
          <NoResult showImage />
        )
      }
    </ChartSection>
  )
}

/**
 * Stands once above both donuts. Filtering keeps the order of the marketplace list, so the names
 * do not jump around when the amounts change.
 */
function LabelsSection({ entries }: { entries: ChartEntry[] }) {
  return (
    <Container
      testID="revenueAndProfit-labels"
      horizontal
      centered
      flexWrap="wrap"
      gap="x3"
      style={{ rowGap: sizes.x1 }}
    >
      {entries.map(({ key, color }) => (
        <Legend key={key} color={color}>
          <Txt.Small bold>{marketplaceNames(key)}</Txt.Small>
        </Legend>
      ))}
    </Container>
  )
}

/**
 * A slice cannot stand for a negative amount, so losses are written out. Profits of 40, 0 and
 * -12.5 give a single row, for the -12.5.
 */
function Losses({ entries }: { entries: ChartEntry[] }) {
  // Has to stay above the early return, since React needs the same hooks on each render. That
  // return avoids an empty bordered box when nothing was lost.
  const money = useMoney()
  if (entries.length === 0) return null
  return (
    <Container
      role="group"
      aria-label="Losses"
      gap="x2"
      padding="x3"
      borderWidth={1}
      borderColor={colors.grayLightPlus1}
      borderRadius={borderRadius.base}
    >
      {entries.map(({ key, value }) => (
        <Container key={key} horizontal gap="x3">
          <Txt bold fill>
            {marketplaceNames(key)}
          </Txt>
          <Txt.BoldError tabular>{money(value)}</Txt.BoldError>
        </Container>
      ))}
    </Container>
  )
}
