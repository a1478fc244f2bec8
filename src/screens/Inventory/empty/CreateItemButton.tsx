/*
 * Opens the item screen for a new item; the caller's props come last and can override the
 * defaults.
 */
import { Btn, type BtnProps } from '#/components/BaseElements/Btn'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'

export function CreateItemButton(look: BtnProps) {
  const { navigate } = useAppNavigation()
  return <Btn large text="Create New Item" onPress={() => navigate('Item', { newItem: true })} {...look} />
}
