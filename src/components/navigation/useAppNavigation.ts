import {
  NavigationContainerRefContext,
  NavigationContext,
  StackActions,
  useNavigation,
} from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { use, useMemo } from 'react'
import type { RouteName, RouteParams } from './RouteParams'
import { resolveNavigation } from './resolveNavigation'

type Destination = {
  [Name in RouteName]: undefined extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]]
}[RouteName]

type Move = (...destination: Destination) => void

type ScreenNavigation = NativeStackNavigationProp<RouteParams>

export interface AppNavigation
  extends Pick<
    ScreenNavigation,
    | 'goBack'
    | 'canGoBack'
    | 'dispatch'
    | 'setOptions'
    | 'setParams'
    | 'addListener'
    | 'isFocused'
    | 'getState'
    | 'getParent'
  > {
  /** Finds the route anywhere in the app, and returns to it if it is already open. */
  navigate: Move
  /** Stack actions: from a tab they reach the stack that holds the tabs. */
  replace: Move
  push: Move
  pop(count?: number): void
}

/** The navigation of the nearest screen; outside all navigators, the container's. It keeps its identity. */
export function useAppNavigation(): AppNavigation {
  const navigation = useNavigation<ScreenNavigation>()
  const screen = use(NavigationContext)
  const container = use(NavigationContainerRefContext)

  return useMemo(
    () => ({
      ...navigation,
      navigate: (...[name, params]) =>
        navigation.dispatch(
          resolveNavigation(container?.getRootState(), screen?.getState().key, name, params),
        ),
      replace: (...[name, params]) => navigation.dispatch(StackActions.replace(name, params)),
      push: (...[name, params]) => navigation.dispatch(StackActions.push(name, params)),
      pop: (count) => navigation.dispatch(StackActions.pop(count)),
    }),
    [navigation, screen, container],
  )
}
