/*
 * Signs the account out, then clears the device storage and detaches the outside services from the
 * seller. When the sign-out is refused, the steps after it do not run and the caller gets the
 * rejection.
 */
import { signOut } from 'firebase/auth'
import { supportChat } from '#/core/services/supportChat'
import { resetRefineUser } from '#/core/services/surveys'
import { resetMQEducationalModal } from '../useMQEducationalModal'
import type { UserAPIDependencies } from './UserAPIDependencies'

/** The auth-state listener empties the local session and the user store. */
export async function logoutHandler({ app, productAnalytics, storage }: UserAPIDependencies): Promise<void> {
  resetMQEducationalModal()
  await signOut(app.auth)
  storage.clearAll()
  productAnalytics.track('User Logged Out')
  productAnalytics.reset()
  supportChat.logOut()
  resetRefineUser()
}
