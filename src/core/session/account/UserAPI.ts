/*
 * Gathers the account operations into one object whose methods no longer ask for their
 * dependencies. Handlers and listeners are plain functions that take these as first argument;
 * `bind` fills it in. What they find out goes into the user store through `actions`.
 */
import type { UserActions } from '../userState'
import { watchAuthState, watchTokenChange } from './accountListeners'
import { watchUserData, watchUserSettings } from './documentListeners'
import { fetchServiceKeysHandler } from './fetchServiceKeysHandler'
import { logInHandler } from './logInHandler'
import { logoutHandler } from './logoutHandler'
import { registerHandler } from './registerHandler'
import type { UserAPIDependencies } from './UserAPIDependencies'
import { getUserData, getUserDataRef, updateUserData, updateUserSettings } from './userDocuments'

/** The account operations, bound to one region. */
export function UserAPI(given: Omit<UserAPIDependencies, 'actions'>, actions: UserActions) {
  const dependencies: UserAPIDependencies = { ...given, actions, logger: given.logger.extend('UserAPI') }

  // Keeps the types of the remaining arguments and of the result. `logIn(credentials)`, for
  // example, runs `logInHandler(dependencies, credentials)`.
  function bind<Arguments extends unknown[], Result>(
    operation: (dependencies: UserAPIDependencies, ...rest: Arguments) => Result,
  ) {
    return (...rest: Arguments) => operation(dependencies, ...rest)
  }

  return {
    logIn: bind(logInHandler),
    logOut: bind(logoutHandler),
    register: bind(registerHandler),
    userData: bind(getUserDataRef),
    getUserData: bind(getUserData),
    updateUserData: bind(updateUserData),
    watchAuthState: bind(watchAuthState),
    watchTokenChange: bind(watchTokenChange),
    watchUserData: bind(watchUserData),
    watchUserSettings: bind(watchUserSettings),
    updateUserSettings: bind(updateUserSettings),
    fetchServiceKeys: bind(fetchServiceKeysHandler),
    // A getter, since the account changes with each sign-in and sign-out; a plain property would
    // keep the one from the moment of creation.
    get currentUser() {
      return dependencies.app.auth.currentUser
    },
  }
}

/**
 * Shares the function's name, so one import serves both as value and as type.
 */
export type UserAPI = ReturnType<typeof UserAPI>
