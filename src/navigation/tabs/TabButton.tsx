/*
 * Draws the usual tab button, an icon over a label with an optional news dot, and defines the
 * `TabState` that the bar passes to it. A press is tracked and then handed to `open`, which
 * decides whether to navigate.
 */
import { View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { NewsDot } from '#/components/messages/NewsDot'
import type { IconName } from '#/components/pictures/glyphs'
import { colors } from '#/components/theme'
import { TabLabel } from './TabLabel'
import { useTabTracking } from './useTabTracking'

export interface TabState {
  focused: boolean
  open(): void
}

interface Props extends TabState {
  label: string
  iconName: IconName
  /** Names the press for product analytics. */
  action: string
  /** Seen as a dot, and read out after the label. */
  news?: string
  testID?: string
}

export function TabButton({ focused, open, label, iconName, action, news, testID }: Props) {
  const { trackPress } = useTabTracking()
  const color = focused ? colors.primary : colors.blackLightPlus1

  // Runs on a press of the open tab too, so that press is tracked as well, and `open` can send the
  // stack back to its first screen.
  const press = () => {
    trackPress(action)
    open()
  }

  // Without news the label is left undefined and the visible text names the button. With news it
  // reads, for example, "Send Offers, You have likes available".
  return (
    <ClickableViewComponent
      role="tab"
      aria-selected={focused}
      aria-label={news && `${label}, ${news}`}
      testID={testID}
      fill
      centered
      gap="x1"
      onPress={press}
    >
      <View>
        <Icon name={iconName} size={24} color={color} />
        {news ? <NewsDot /> : null}
      </View>
      <TabLabel color={color}>{label}</TabLabel>
    </ClickableViewComponent>
  )
}
