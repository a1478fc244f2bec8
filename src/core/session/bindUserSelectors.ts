/*
 * Wraps one user state in functions that answer questions about it. The answers stay with that
 * state, so a new state needs a new binding; enabledFlags differs, since it asks the flag client
 * at each call.
 */
import { getInstance } from '#/core/flags/flagClient'
import { displayName } from './userIdentity'
import { isSignedIn, type UserState } from './userState'

const NAME_OF_UNKNOWN_SELLER = 'User'

/** The selectors of the user store, applied to one state. */
export function bindUserSelectors(state: UserState) {
  const { status, user } = state
  return {
    stateRoot: () => state,
    isLoggedIn: () => isSignedIn(state) && Boolean(user?.uid),
    isUserLoaded: () => status === 'loaded' && Boolean(user?.uid),
    isLoading: () => status === 'loading',
    isLoggedOut: () => status === 'loggedOut',
    isInitialStatus: () => status === 'idle',
    // A stored error shows only while the status is 'error'; otherwise this is null.
    errorDetails: () => (status === 'error' && state.error) || null,
    countryCode: () => user?.countryCode || 'US',
    userDetails: () => user,
    userAuthKeys: () => state.authKeys,
    userId: () => user?.uid,
    crossEnvUserId: () => user?.crossEnvUserId || user?.uid,
    // A profile with just a last name also counts as unknown and gives 'User'.
    fullName: () => (user?.firstName ? displayName(user).trim() : NAME_OF_UNKNOWN_SELLER),
    firstName: () => (user?.firstName ? user.firstName.trim() : NAME_OF_UNKNOWN_SELLER),
    settings: () => state.settings,
    enabledFlags: () => (user?.uid ? getInstance().getEnabledFeatures(user.uid) : undefined),
  }
}

export type UserSelectors = ReturnType<typeof bindUserSelectors>
