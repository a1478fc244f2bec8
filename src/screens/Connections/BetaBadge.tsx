/*
 * A "BETA" badge whose test id carries the marketplace it marks.
 */
import { Badge } from '#/components/messages/Badge'

export function BetaBadge({ marketplaceID }: { marketplaceID: string }) {
  return (
    <Badge color="danger" testID={`${marketplaceID}-beta-badge`}>
      BETA
    </Badge>
  )
}
