/*
 * Translates a connection status into the text and color of a badge.
 */
import { Badge, type BadgeColor } from '#/components/messages/Badge'
import type { ConnectionStatus } from '#/marketplaces/connections/store/MarketplaceConnectionRecord'

/**
 * The Record type demands an entry for each status, so a new status won't compile until it has a
 * badge here.
 */
const BADGES: Record<ConnectionStatus, { text: string; color: BadgeColor }> = {
  idle: { text: 'Not Connected', color: 'default' },
  loading: { text: 'Connecting', color: 'default' },
  connected: { text: 'Active', color: 'success' },
  expired: { text: 'Expired', color: 'danger' },
  'not-connected': { text: 'Not Connected', color: 'default' },
  error: { text: 'Error', color: 'danger' },
}

export function ConnectionStatusBadge({
  status = 'idle',
  testID,
}: {
  /**
   * Left out, it counts as "idle" and reads "Not Connected".
   */
  status?: ConnectionStatus
  testID?: string
}) {
  const { text, color } = BADGES[status]
  return (
    <Badge color={color} testID={testID}>
      {text}
    </Badge>
  )
}
