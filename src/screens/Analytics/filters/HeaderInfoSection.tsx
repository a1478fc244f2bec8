/*
 * Heads the date filter with a title, the day and time of the last update, and a refresh button.
 * The time comes from the analytics store, and a press both updates that store and retries the
 * search key.
 */
import { format } from 'date-fns/format'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius } from '#/components/theme'
import { useRetrySearchKey } from '#/core/search/useRetrySearchKey'
import { useAnalyticsActions, useAnalyticsState } from '../store/analyticsStore'

export function HeaderInfoSection() {
  const { lastUpdate } = useAnalyticsState()
  const { updateReload } = useAnalyticsActions()
  const retrySearchKey = useRetrySearchKey()

  // One press has to do both: the store's action does not touch the search key here.
  function refresh() {
    updateReload()
    retrySearchKey()
  }

  // The button measures 40 by 40, and the hitSlop of 2 on each side makes it 44 for a finger.
  return (
    <Container horizontal alignItems="center" gap="x3">
      <Container fill>
        <Txt.Title>Date Range</Txt.Title>
        <Txt.Hint>Filter your Analytics by date</Txt.Hint>
      </Container>
      <Container alignItems="flex-end">
        <Txt.Hint>{format(lastUpdate, 'MMMM do')}</Txt.Hint>
        <Txt.Hint tabular>{format(lastUpdate, 'hh:mm:ss a')}</Txt.Hint>
      </Container>
      <Btn
        icon
        outlineBlackLightPlus1
        iconName="rotate-cw"
        accessibilityLabel="Refresh"
        width={40}
        minHeight={40}
        hitSlop={2}
        borderRadius={borderRadius.circle}
        onPress={refresh}
      />
    </Container>
  )
}
