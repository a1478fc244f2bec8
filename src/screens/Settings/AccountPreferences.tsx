import { Page } from '#/components/layout/Page'
import { useUserSelectors } from '#/core/session/userContexts'
import { NameForm } from './NameForm'

export function AccountPreferences() {
  const user = useUserSelectors().userDetails()
  return <Page>{user && <NameForm user={user} />}</Page>
}
