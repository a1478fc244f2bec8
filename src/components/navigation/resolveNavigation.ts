import type { NavigationAction, NavigationState } from '@react-navigation/native'
import { nestedRoutes } from './RouteParams'

type Route = NavigationState['routes'][number]

const navigatorIn = (route?: Route) => (route?.state?.stale === false ? route.state : undefined)

function allNavigators(state: NavigationState): NavigationState[] {
  return [state, ...state.routes.flatMap((route) => navigatorIn(route) ?? []).flatMap(allNavigators)]
}

/** The navigators on the way to the screen that is shown, the innermost first. */
function focusedNavigators(state: NavigationState): NavigationState[] {
  const inner = navigatorIn(state.routes[state.index])
  return inner ? [...focusedNavigators(inner), state] : [state]
}

/** Where to look for a route, in order: the caller's navigator, those around it or in focus, all others. */
function searchOrder(root: NavigationState, callerKey?: string): NavigationState[] {
  const all = allNavigators(root)
  const focused = focusedNavigators(root)
  const aroundCaller = all
    .filter((state) => allNavigators(state).some(({ key }) => key === callerKey))
    .reverse()
  // The focused tab goes before the stack around the tabs, which would cover the tab and reset its form.
  const nearest = focused.some(({ key }) => key === callerKey) ? aroundCaller.slice(0, 1) : aroundCaller
  return [...nearest, ...focused, ...all]
}

/** Returns to a route that is already open, at every level. Its parameters are replaced only if some are given. */
function returning(params?: object): { params?: object; pop: true; merge: boolean } {
  const nested = params && 'screen' in params && params.screen
  const inner = nested && 'params' in params && params.params instanceof Object ? params.params : undefined
  return { params: nested ? { ...params, ...returning(inner) } : params, pop: true, merge: !params }
}

/** The parameters with which `holder` opens a route somewhere inside it, over each stack's first screen. */
function paramsLeadingTo(holder: string, name: string, params?: object): object | undefined {
  for (const screen of nestedRoutes[holder] ?? []) {
    if (screen === name) return { screen, params, initial: false }
    const deeper = paramsLeadingTo(screen, name, params)
    if (deeper) return { screen, params: deeper, initial: false }
  }
  return undefined
}

function navigateIn(target: string | undefined, name: string, params?: object): NavigationAction {
  return { type: 'NAVIGATE', target, payload: { name, ...returning(params) } }
}

/** The action that opens a route wherever in the app it lives. The library alone looks only upwards. */
export function resolveNavigation(
  root: NavigationState | undefined,
  callerKey: string | undefined,
  name: string,
  params?: object,
): NavigationAction {
  const navigators = root ? searchOrder(root, callerKey) : []
  const owner = navigators.find(({ routeNames }) => routeNames.includes(name))
  if (owner) return navigateIn(owner.key, name, params)

  for (const { key, routeNames, routes } of navigators) {
    const mounted = routes.filter(navigatorIn).map((route) => route.name)
    for (const holder of routeNames.filter((routeName) => !mounted.includes(routeName))) {
      const leading = paramsLeadingTo(holder, name, params)
      if (leading) return navigateIn(key, holder, leading)
    }
  }
  return navigateIn(undefined, name, params)
}
