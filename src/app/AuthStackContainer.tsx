import { AuthStackScreens } from '#/navigation/AuthStackScreens'
import { useNotificationsPermissionsEffect } from '#/navigation/useNotificationsPermissionsEffect'
import { AuthenticatedAppProviders } from './AuthenticatedAppProviders'
import { FieldsPage } from './kit/fields/FieldsPage'
import { isFieldsPageWanted } from './kit/isKitPageWanted'

export function AuthStackContainer() {
  useNotificationsPermissionsEffect()

  return (
    <AuthenticatedAppProviders>
      {isFieldsPageWanted ? <FieldsPage /> : <AuthStackScreens />}
    </AuthenticatedAppProviders>
  )
}
