/*
 * Holds what a signed-in seller sees: the app's screens, or the kit's fields page if that is
 * wanted. EndOfStart draws nothing, but has to sit inside the providers because it reads the
 * inventory store.
 */
import { useUnfinishedSignUp } from '#/core/session/effects/useUnfinishedSignUp'
import { AuthStackScreens } from '#/navigation/AuthStackScreens'
import { useNotificationsPermissionsEffect } from '#/navigation/useNotificationsPermissionsEffect'
import { AuthenticatedAppProviders } from './AuthenticatedAppProviders'
import { EndOfStart } from './EndOfStart'
import { WantedFieldsPage } from './kit/wantedPages'

export function AuthStackContainer() {
  useUnfinishedSignUp()
  useNotificationsPermissionsEffect()

  return (
    <AuthenticatedAppProviders>
      {WantedFieldsPage ? <WantedFieldsPage /> : <AuthStackScreens />}
      <EndOfStart />
    </AuthenticatedAppProviders>
  )
}
