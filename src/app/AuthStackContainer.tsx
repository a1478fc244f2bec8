import { AuthStackScreens } from '#/navigation/AuthStackScreens'
import { useNotificationsPermissionsEffect } from '#/navigation/useNotificationsPermissionsEffect'
import { AuthenticatedAppProviders } from './AuthenticatedAppProviders'

export function AuthStackContainer() {
  useNotificationsPermissionsEffect()

  return (
    <AuthenticatedAppProviders>
      <AuthStackScreens />
    </AuthenticatedAppProviders>
  )
}
