import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute, type Route } from '@react-navigation/native'
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardOpen } from '#/components/layout/useKeyboardOpen'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { tabs } from './tabs'

const tabOf = (route: Route<string>) => tabs.find(({ name }) => name === route.name)

function hidesTabBar(route: Route<string>) {
  const rule = tabOf(route)?.hidesTabBar
  const shown = getFocusedRouteNameFromRoute(route)
  return rule === 'always' || rule?.some((name) => name === shown)
}

export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const keyboardOpen = useKeyboardOpen()
  const current = state.routes[state.index]
  if (keyboardOpen || !current || hidesTabBar(current)) return null

  function open({ key, name }: Route<string>) {
    // The stack of the open tab hears this and returns to its first screen.
    navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (key !== current?.key) navigation.navigate(name)
  }

  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom }]}>
      <View role="tablist" style={[layoutStyles.column, styles.buttons]}>
        {state.routes.map((route) => (
          <Fragment key={route.key}>
            {tabOf(route)?.button?.({ focused: route === current, open: () => open(route) })}
          </Fragment>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.grayLightPlus1, backgroundColor: colors.white },
  buttons: { flexDirection: 'row', minHeight: sizes.x16 - 1 },
})
