import { StyleSheet } from 'react-native'

/** The frames of an item's thumbnail. The inventory's cards round theirs by clipping them. */
export const itemImageStyles = StyleSheet.create({
  compactContainer: { width: '100%', height: 150, overflow: 'hidden' },
  compact: { width: '100%', height: 160, top: -12 },
  expand: { width: 80, minHeight: 116 },
  saleDetection: { width: 80, height: 102, borderTopLeftRadius: 4 },
  saleDetectionSaleDetails: { width: 52, height: 61, borderTopLeftRadius: 4 },
  saleDetectionDellistModal: { width: 34, height: 34, borderRadius: 4 },
})
