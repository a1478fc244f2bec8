import { StyleSheet, type ViewStyle } from 'react-native'
import { normalizeItemStatus } from '#/model/item/statusLabels'
import { colors, sizes } from '../theme'
import { Badge } from './Badge'

interface Props {
  /** Of an item or of a listing. */
  status?: string
  testID?: string
}

/** On a badge, work under way ends in dots. */
function badgeText(status: string | undefined) {
  const { label } = normalizeItemStatus(status)
  if (status === 'idle') return undefined
  return label === 'Delisting' ? 'Delisting...' : label
}

/** Draws nothing for a status that has no text. */
export function InventoryListingStatusBadge({
  status,
  align = 'auto',
  onGrey = false,
  testID,
}: Props & { align?: ViewStyle['alignSelf']; onGrey?: boolean }) {
  const text = badgeText(status)
  if (!text) return null
  const { green, orange } = normalizeItemStatus(status).color
  const plain = onGrey ? 'white' : 'default'
  return (
    <Badge
      color={green ? 'green' : orange ? 'orange' : plain}
      style={[styles.badge, { alignSelf: align }]}
      textStyle={!green && styles.darkText}
      testID={testID}
    >
      {text}
    </Badge>
  )
}

/** Grey whatever the status. */
export function FormListingStatusBadge({ status, testID }: Props) {
  return (
    <Badge style={[styles.badge, styles.tall]} testID={testID}>
      {badgeText(status)}
    </Badge>
  )
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: sizes.x3 },
  tall: { minHeight: sizes.x7 },
  darkText: { color: colors.tralixBlack },
})
