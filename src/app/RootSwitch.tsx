import { lazy, memo, Suspense } from 'react'
import { LoadingScreen } from '#/components/loaders/LoadingScreen'
import { useUserSelectors } from '#/core/session/userContexts'
import { PublicStackContainer } from '#/screens/Auth/PublicStackContainer'
import { WantedKitPage } from './kit/wantedPages'

// Most of the app lies behind this import, and the log-in screen waits for none of it.
const AuthStackContainer = lazy(async () => ({
  default: (await import('./AuthStackContainer')).AuthStackContainer,
}))

export const RootSwitch = memo(function RootSwitch({ updateRequired }: { updateRequired: boolean }) {
  const { isLoggedIn, userId } = useUserSelectors()

  if (WantedKitPage)
    return (
      <Suspense>
        <WantedKitPage />
      </Suspense>
    )
  if (!isLoggedIn() || updateRequired) return <PublicStackContainer updateRequired={updateRequired} />
  return (
    <Suspense fallback={<LoadingScreen />}>
      {/* Another tab of a browser can change the seller without a log-out between. */}
      <AuthStackContainer key={userId()} />
    </Suspense>
  )
})
