import {
  type NavigationAction,
  type NavigationState,
  type Router,
  useNavigation,
  useNavigationState,
} from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { type LeaveGuard, TabGuardsContext } from '#/components/leaveGuard/LeaveGuard'

/** `heldBack` is the state that the last refused change of tab would have led to. */
type TabsState = NavigationState & { heldBack?: NavigationState }

const GO_ON = 'GO_ON_TO_TAB'

const openTab = ({ routes, index }: NavigationState) => routes[index]?.name

/**
 * The library lets a screen refuse its removal, but not a change of tab. Only the router sees them all, also
 * those of links. It is asked on trial and during drawing too, so it merely notes what it has held back.
 */
export const holdingBackFor =
  (guards: ReadonlySet<LeaveGuard>) =>
  <State extends TabsState, Action extends NavigationAction>(
    router: Router<State, Action>,
  ): Partial<Router<State, Action>> => {
    function unlessGuarded(state: State, next: State): State {
      if (openTab(next) === openTab(state)) return next
      const wanted = { ...next, heldBack: undefined }
      return [...guards].some((guard) => guard.holds()) ? { ...state, heldBack: wanted } : wanted
    }

    return {
      getStateForRouteFocus: (state, key) => unlessGuarded(state, router.getStateForRouteFocus(state, key)),
      getStateForAction(state, action, options) {
        if (action.type === GO_ON) return (state.heldBack as State | undefined) ?? state
        const next = router.getStateForAction(state, action, options)
        return next?.stale === false ? unlessGuarded(state, next) : next
      },
    }
  }

/** Puts a change of tab that was held back to the guards of the open tab, the innermost first. */
export function GuardedTab({ guards, children }: { guards: Set<LeaveGuard>; children: ReactNode }) {
  const navigation = useNavigation()
  const heldBack = useNavigationState((state: TabsState) => state.heldBack)

  useEffect(() => {
    if (!heldBack) return
    const ask = ([guard, ...others]: LeaveGuard[]) =>
      guard ? guard.askFirst(() => ask(others)) : navigation.dispatch({ type: GO_ON })
    ask([...guards].reverse())
  }, [heldBack, guards, navigation])

  return <TabGuardsContext value={guards}>{children}</TabGuardsContext>
}
