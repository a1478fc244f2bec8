import { useState } from 'react'
import type { RefreshControlProps } from 'react-native'
import { colors } from '../theme'
import { RefreshControl } from './RefreshControl'

interface Props extends Pick<RefreshControlProps, 'style' | 'children'> {
  /** Must not reject. */
  onRefresh: () => Promise<unknown>
}

/** The `refreshControl` of a list. Its ring turns until the refresh has ended. */
export function PullToRefresh({ onRefresh, ...givenByTheList }: Props) {
  const [refreshing, setRefreshing] = useState(false)

  async function refresh() {
    setRefreshing(true)
    await onRefresh()
    setRefreshing(false)
  }

  return (
    <RefreshControl
      {...givenByTheList}
      refreshing={refreshing}
      onRefresh={refresh}
      tintColor={colors.primary}
      colors={[colors.primary]}
    />
  )
}
