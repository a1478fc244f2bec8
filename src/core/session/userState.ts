/*
 * Holds the session as one slice: who is signed in, how far the sign-in has come, and the service
 * keys with a status of their own. Reducers that end or restart a session rebuild the state from
 * its initial value, while those that sign a seller in keep what is already there. Updates that
 * may arrive late check the state first and are dropped when they no longer apply.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { ServiceKeys, SessionUser, UserSettings } from './UserData'

/** "loggedIn": signed in, the profile not held in full. "loaded": signed in with the profile. */
export type UserStatus = 'idle' | 'loading' | 'loggedIn' | 'loaded' | 'loggedOut' | 'error'

type AuthKeys =
  | { status: 'idle' | 'loading' }
  | { status: 'loaded'; keys: ServiceKeys }
  | { status: 'error'; error: HandledErrorType }

export interface UserState {
  status: UserStatus
  user?: SessionUser
  error?: HandledErrorType
  settings?: UserSettings
  token?: string
  authKeys: AuthKeys
  /** Counts successful log-ins. The account alone does not show that the same seller logged in again. */
  logInCount: number
}

export function getInitialState(): UserState {
  return { status: 'idle', authKeys: { status: 'idle' }, logInCount: 0 }
}

export function isSignedIn({ status }: UserState): boolean {
  return status === 'loggedIn' || status === 'loaded'
}

/**
 * Drops the user, settings, token, error and service keys, but carries the count over. With
 * logInCount at 3, logging out gives status "loggedOut", idle keys and still 3, so the next log-in
 * counts as 4.
 */
function withoutSeller({ logInCount }: UserState, status: UserStatus): UserState {
  return { ...getInitialState(), status, logInCount }
}

function withSeller(state: UserState, user: SessionUser, status: UserStatus): UserState {
  // Another tab of a browser can change the seller without a log-out between.
  const isAnother = state.user !== undefined && state.user.uid !== user.uid
  // Service keys fall back to idle only when the uid differs. A first sign-in or a fresh profile
  // of the same seller keeps them, because spreading false adds nothing.
  return { ...state, user, status, ...(isAnother && { authKeys: { status: 'idle' } }) }
}

export const userSlice = createSlice({
  name: 'userState',
  initialState: getInitialState,
  reducers: {
    // Outside the error status the same state is returned, so nothing that reads it has to update.
    resetErrorStatus: (state) => (state.status === 'error' ? withoutSeller(state, 'loggedOut') : state),
    setError: (state, { payload }: PayloadAction<HandledErrorType>) => ({
      ...withoutSeller(state, 'error'),
      error: payload,
    }),
    setLoggedOutUser: (state) => withoutSeller(state, 'loggedOut'),
    setLoading: (state) => withoutSeller(state, 'loading'),
    setLoggedInUser: (state, { payload }: PayloadAction<SessionUser>) =>
      withSeller(state, payload, 'loggedIn'),
    setLoadedUser: (state, { payload }: PayloadAction<SessionUser>) => withSeller(state, payload, 'loaded'),
    /** Starts from the remembered profile, unless anything newer is known. */
    resumeSession(state, { payload }: PayloadAction<SessionUser>) {
      // Once a log-in, a log-out or an error has moved the status from idle, the remembered
      // profile is older than what is known and is ignored.
      if (state.status !== 'idle') return
      state.user = payload
      state.status = 'loggedIn'
    },
    countLogIn(state) {
      state.logInCount++
    },
    setPartialUserData(state, { payload }: PayloadAction<Partial<SessionUser>>) {
      // Without a user there is nothing to patch. The uid is written last, so a partial update
      // cannot turn the record into another seller's.
      if (state.user) state.user = { ...state.user, ...payload, uid: state.user.uid }
    },
    setUserSettings(state, { payload }: PayloadAction<{ settings?: UserSettings }>) {
      // Settings that arrive after a log-out are dropped; a payload without settings clears those
      // held.
      if (isSignedIn(state)) state.settings = payload.settings
    },
    setUserToken(state, { payload }: PayloadAction<{ token: string; userID: string }>) {
      if (state.status === 'loggedIn') state.token = payload.token
    },
    setLoadingAuthKeys(state) {
      state.authKeys = { status: 'loading' }
    },
    setAuthKeys(state, { payload }: PayloadAction<ServiceKeys>) {
      state.authKeys = { status: 'loaded', keys: payload }
    },
    setAuthKeysError(state, { payload }: PayloadAction<HandledErrorType>) {
      state.authKeys = { status: 'error', error: payload }
    },
  },
})

export type UserActions = BoundActions<typeof userSlice>
