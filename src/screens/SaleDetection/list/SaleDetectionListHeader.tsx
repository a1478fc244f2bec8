/*
 * Heads the list with the number of sales, the marketplaces being watched and the time of the last
 * detection, and warns when no device is active. All of it comes from the shared state and the
 * connections. Each value has a form for "not known yet", so that a slow answer is not read as
 * zero, none or never.
 */
import { StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Badge } from '#/components/messages/Badge'
import { colors, fontSizes } from '#/components/theme'
import { TimestampTimeAgo } from '#/core/dates/TimestampTimeAgo'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useConnectionsSelectors } from '#/marketplaces/connections/useConnectionState'
import { getValidTime } from '#/model/getValidDate'
import type { LastSync } from '#/model/saleDetection'
import { ExtensionWarning } from '../ExtensionWarning'
import { useSaleDetectionSelectors, useSaleDetectionState } from '../store/saleDetectionContexts'
import { useSDMarketsEnabled } from '../useSDMarketsEnabled'

const UNKNOWN = '…'

/**
 * With onlyApiEnabled the stored timestamp is ignored and the present moment used instead. A
 * result of null or undefined becomes "Never" in the header.
 */
const formatLastSyncDate = ({ timestamp, onlyApiEnabled }: LastSync) =>
  TimestampTimeAgo(onlyApiEnabled ? Date.now() : getValidTime(timestamp))

function SaleDetectionOnMarketplaces() {
  const { saleDetection: switches, isLoaded } = useSaleDetectionState().config
  const offered = useSDMarketsEnabled()
  const { isConnected } = useConnectionsSelectors()
  // A marketplace must pass all three tests: switched on in the settings, connected, and offered
  // to this user. One that is switched on but not connected is left out.
  const active = Object.keys(switches).filter(
    (id) => switches[id]?.enabled && isConnected(id) && offered.includes(id),
  )
  return (
    <Container testID="saleDetection-activeOn" horizontal flexWrap="wrap" alignItems="center" gap={6}>
      <Txt bold>Active On:</Txt>
      {active.length === 0 && <Txt bold>{isLoaded ? 'None' : UNKNOWN}</Txt>}
      {active.map((id) => (
        <Badge key={id} color="white" textStyle={styles.name}>
          {marketplaceNames(id)}
        </Badge>
      ))}
    </Container>
  )
}

export function SaleDetectionListHeader() {
  const { status, lastSync } = useSaleDetectionState()
  const { count, hasActiveConnection } = useSaleDetectionSelectors()
  // A count from an earlier answer stays while the next page loads, but a 0 is shown only once the
  // status is loaded.
  const isCountKnown = status === 'loaded' || count() > 0
  return (
    <>
      {!hasActiveConnection() && <ExtensionWarning />}
      <Container gap={6} marginB="x1">
        <Txt.Heading
          role="heading"
          tabular
        >{`Sales Detected: ${isCountKnown ? count() : UNKNOWN}`}</Txt.Heading>
        <SaleDetectionOnMarketplaces />
        <Txt color={colors.blackLightPlus1}>
          {'Last auto detection: '}
          <Txt bold color={colors.tralixBlack}>
            {lastSync ? (formatLastSyncDate(lastSync) ?? 'Never') : UNKNOWN}
          </Txt>
        </Txt>
      </Container>
    </>
  )
}

const styles = StyleSheet.create({
  name: { fontSize: fontSizes.small, textTransform: 'none', letterSpacing: 0 },
})
