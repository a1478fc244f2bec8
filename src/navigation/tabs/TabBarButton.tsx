/*
 * Draws the highlighted button that opens the item tab on a new item. Unlike the other tabs'
 * buttons it takes no `TabState`: it navigates by itself, because the plain `open` could not pass
 * the `newItem` parameter.
 */
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderRadius, colors, sizes } from '#/components/theme'
import { TabLabel } from './TabLabel'
import { useTabTracking } from './useTabTracking'

export function TabIcon({ size, color }: { size: number; color: string }) {
  return <Icon name="plus-circle" size={size} color={color} />
}

/** The button of the "Item" tab, which always starts a new item. */
export function TabBarButton() {
  const { navigate } = useAppNavigation()
  const { track, trackPress } = useTabTracking()

  // Both events go out before the move. `track` catches what analytics throws, so `navigate` is
  // still reached.
  const press = () => {
    trackPress('new_item')
    track('Create New Button Clicked', { source: 'navigation' })
    navigate('Item', { newItem: true })
  }

  // Never marked as selected: the bar is hidden throughout the item tab, so this button is not on
  // show while its tab is open. The spoken label says "New Item" where the visible one says just
  // "Item".
  return (
    <ClickableViewComponent
      role="tab"
      aria-selected={false}
      aria-label="New Item"
      fill
      centered
      onPress={press}
    >
      <Container
        centered
        gap={2}
        width={sizes.x16}
        minHeight={sizes.x12}
        borderRadius={borderRadius.strong}
        backgroundColor={colors.primary}
      >
        <TabIcon size={20} color={colors.white} />
        <TabLabel color={colors.white}>Item</TabLabel>
      </Container>
    </ClickableViewComponent>
  )
}
