import './startApp'
import type { PropsWithChildren } from 'react'
import { AppProviders } from '#/app/AppProviders'
import { HTTPClientProvider } from '#/core/http/HTTPClientProvider'
import { useUserSelectors } from '#/core/session/userContexts'

function OnceLoaded({ children }: PropsWithChildren) {
  return useUserSelectors().isUserLoaded() && <HTTPClientProvider>{children}</HTTPClientProvider>
}

/** A `wrapper` for hooks of a signed-in seller. They first run when the profile has arrived: use `waitFor`. */
export function SignedInProviders({ children }: PropsWithChildren) {
  return (
    <AppProviders>
      <OnceLoaded>{children}</OnceLoaded>
    </AppProviders>
  )
}
