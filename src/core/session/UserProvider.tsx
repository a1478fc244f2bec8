/*
 * Holds the user state and offers it to the tree through three contexts: actions, state and
 * selectors bound to that state. While the status is "idle" the spinner takes the children's
 * place.
 */
import { type PropsWithChildren, type ReactNode, useMemo } from 'react'
import { useTralixCreateState } from '#/core/store/useTralixCreateState'
import type { UpgradeSettings } from './account/documentListeners'
import { bindUserSelectors } from './bindUserSelectors'
import { UserEffects } from './effects/UserEffects'
import { UserActionsContext, UserSelectorsContext, UserStateContext } from './userContexts'
import { getInitialState, type UserState, userSlice } from './userState'

interface Props extends PropsWithChildren {
  /** Shown in place of the children until it is known whether anybody is signed in. */
  spinner?: ReactNode
  upgradeSettings?: UpgradeSettings
  initialState?: UserState
  /**
   * Leaves out `UserEffects`, so that the state changes only through the actions.
   */
  noEffects?: boolean
}

export function UserProvider({
  children,
  spinner,
  upgradeSettings,
  initialState = getInitialState(),
  noEffects = false,
}: Props) {
  const { state, actions } = useTralixCreateState(userSlice, initialState)
  // Bound again only when the state changes; a new object at each render would make every reader
  // of the context render too.
  const selectors = useMemo(() => bindUserSelectors(state), [state])

  // The effects stand beside the children, not among them, so they already run while the spinner
  // is shown.
  return (
    <UserActionsContext value={actions}>
      <UserStateContext value={state}>
        <UserSelectorsContext value={selectors}>
          {state.status === 'idle' ? spinner : children}
          {!noEffects && <UserEffects upgradeSettings={upgradeSettings} />}
        </UserSelectorsContext>
      </UserStateContext>
    </UserActionsContext>
  )
}
