/*
 * Draws the bar under the tabs from the navigator's state, looking up in `tabs` how each route's
 * button looks and when the bar hides. `TabBar` gives each route a `Slot`, which builds the `open`
 * callback and hands it to that tab's button. It draws nothing while the keyboard is open.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute, type Route } from '@react-navigation/native'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardOpen } from '#/components/layout/useKeyboardOpen'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { tabs } from './tabs'

const tabOf = (name: string) => tabs.find((tab) => tab.name === name)

/**
 * Judges by the route in focus inside the tab's own stack. With `['TralixLabels']` the bar goes
 * when that route is shown and stays on `AnalyticsHome`. A tab without a rule keeps its bar.
 */
function hidesTabBar(route: Route<string>) {
  const rule = tabOf(route.name)?.hidesTabBar
  const shown = getFocusedRouteNameFromRoute(route)
  return rule === 'always' || rule?.some((name) => name === shown)
}

interface SlotProps extends Pick<BottomTabBarProps, 'navigation'> {
  routeKey: string
  name: string
  focused: boolean
}

/** The bar is drawn at every move within any tab; a button only when its tab is opened or left. */
const Slot = memo(function Slot({ navigation, routeKey, name, focused }: SlotProps) {
  // Made here and not passed in by `TabBar`, where a new function at every drawing would defeat
  // `memo`.
  function open() {
    // The stack of the open tab hears this and returns to its first screen.
    navigation.emit({ type: 'tabPress', target: routeKey, canPreventDefault: true })
    if (!focused) navigation.navigate(name)
  }
  // Called as a plain function, so a `button` may not use hooks itself, though the element it
  // returns may. A tab without one leaves no gap.
  return tabOf(name)?.button?.({ focused, open })
})

export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const keyboardOpen = useKeyboardOpen()
  const current = state.routes[state.index]
  if (keyboardOpen || !current || hidesTabBar(current)) return null

  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom }]}>
      <View role="tablist" style={[layoutStyles.column, styles.buttons]}>
        {state.routes.map(({ key, name }) => (
          <Slot key={key} navigation={navigation} routeKey={key} name={name} focused={key === current.key} />
        ))}
      </View>
    </View>
  )
}

/**
 * The top border takes up the point subtracted from `minHeight`.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.grayLightPlus1, backgroundColor: colors.white },
  buttons: { flexDirection: 'row', minHeight: sizes.x16 - 1 },
})
