/*
 * Chooses what fills the app: a wanted kit page, the public screens or the signed-in ones.
 */
import { memo, Suspense } from 'react'
import { laterComponent } from '#/components/loaders/laterComponent'
import { useUserSelectors } from '#/core/session/userContexts'
import { PublicStackContainer } from '#/screens/Auth/PublicStackContainer'
import { WantedKitPage } from './kit/wantedPages'
import { signedInPart } from './signedInPart'

const AuthStackContainer = laterComponent(signedInPart, (part) => part.AuthStackContainer)

export const RootSwitch = memo(function RootSwitch({ updateRequired }: { updateRequired: boolean }) {
  const { isLoggedIn, userId } = useUserSelectors()

  // Comes before the check of the log-in, so the kit can be seen without one.
  if (WantedKitPage)
    return (
      <Suspense>
        <WantedKitPage />
      </Suspense>
    )
  // A required update wins over the session: even a signed-in seller gets the public screens.
  if (!isLoggedIn() || updateRequired) return <PublicStackContainer updateRequired={updateRequired} />
  // Another tab of a browser can change the seller without a log-out between.
  return <AuthStackContainer key={userId()} />
})
