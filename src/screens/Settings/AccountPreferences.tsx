/*
 * Lets the signed-in user edit their name, see fixed account facts, open the account page of the
 * website and delete the account. Both menu actions run through useSettingsAction, which supplies
 * the busy flag that disables their rows and shows a failure in a popup. Deletion takes two steps:
 * the row opens a confirmation, and its button starts the work.
 */
import { MenuRow } from '#/components/layout/MenuRow'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { Page } from '#/components/layout/Page'
import { RowGroup } from '#/components/layout/RowGroup'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { openLink } from '#/components/messages/openLink'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { Logger } from '#/core/context/Logger'
import { handleException } from '#/core/errors/handleException'
import { useApiClient } from '#/core/http/HTTPClientContext'
import type { SessionUser } from '#/core/session/UserData'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { clearSellerCookies } from '#/marketplaces/connections/cookies/sellerCookies'
import { createWebAppLink } from '#/marketplaces/webApp/createWebAppLink'
import { AccountFacts } from './AccountFacts'
import { NameForm } from './NameForm'
import { useSettingsAction } from './useSettingsAction'

function useAccountDeletion(uid: string) {
  const api = useApiClient()
  const { logOut } = useUserAPI()
  const { setView, removeView } = usePopupActions()

  // The order matters: a refused delete throws here, so the cookies stay and the user stays signed
  // in, while the hook shows the message.
  const { busy, run } = useSettingsAction(async () => {
    // The confirmation closes first, which leaves the screen to the spinner and the popup free for
    // a failure message.
    removeView()
    await api.delete('/api/rest/v1/user')
    // The account is gone: cookies that could not be cleared must not leave the seller signed in to it.
    await clearSellerCookies(uid, Logger()).catch(handleException)
    // Reached even when clearing the cookies failed, since that error is caught above.
    await logOut()
  })

  const content = 'This deletes your account and all your items for good.'
  return {
    busy,
    // Opens the confirmation and returns; busy turns true once the user confirms.
    ask: () =>
      setView({ view: 'confirm', props: { content, actionText: 'Yes, delete my account', onConfirm: run } }),
  }
}

function Account({ user }: { user: SessionUser }) {
  const api = useApiClient()
  const website = useSettingsAction(() =>
    createWebAppLink(api, { redirect: '/app/settings/#account' }).then(openLink),
  )
  const deletion = useAccountDeletion(user.uid)

  return (
    <MoveUpOnKeyboardOpen>
      <Page>
        <NameForm user={user} />
        <AccountFacts email={user.email} />
        <RowGroup>
          <MenuRow
            iconName="account"
            title="Manage your account on our website"
            opens="browser"
            disabled={website.busy}
            onPress={website.run}
          />
          <MenuRow
            iconName="trash"
            title="Delete Account"
            opens="nothing"
            danger
            disabled={deletion.busy}
            onPress={deletion.ask}
          />
        </RowGroup>
      </Page>
      {deletion.busy && <LoadingSpinner text="Deleting" />}
    </MoveUpOnKeyboardOpen>
  )
}

export function AccountPreferences() {
  // Without user details, nothing is rendered, so Account and its hooks can count on a user.
  const user = useUserSelectors().userDetails()
  return user ? <Account user={user} /> : null
}
