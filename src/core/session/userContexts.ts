import { createContext, use } from 'react'
import { bindUserSelectors, type UserSelectors } from './bindUserSelectors'
import { getInitialState, type UserActions, type UserState, userSlice } from './userState'

// The app root reads the store from above its provider. There it holds no seller, and actions do nothing.
export const UserStateContext = createContext<UserState>(getInitialState())
export const UserActionsContext = createContext<UserActions>(userSlice.actions)
export const UserSelectorsContext = createContext<UserSelectors>(bindUserSelectors(getInitialState()))

export function useUserState(): UserState {
  return use(UserStateContext)
}

export function useUserActions(): UserActions {
  return use(UserActionsContext)
}

export function useUserSelectors(): UserSelectors {
  return use(UserSelectorsContext)
}
