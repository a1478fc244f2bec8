import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useItemAPI } from '#/item/useItemAPI'
import { followItem } from '#/screens/Item/followItem'

/** Keeps an item in the enclosing item store while the screen is in front. */
export function SubscribeItemEffect({ itemID }: { itemID: string }) {
  const itemAPI = useItemAPI()
  useFocusEffect(useCallback(() => followItem(itemAPI, itemID), [itemAPI, itemID]))
  return null
}
