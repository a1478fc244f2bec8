import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/components/navigation/RouteParams'

/** What the tab was opened with. For callers around the item stack, not for its screens. */
export const useItemParams = () => useRoute<RouteProp<RouteParams, 'Item'>>().params ?? {}
