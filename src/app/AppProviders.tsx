/*
 * Wraps the app in the layers that do not depend on a log-in: error handling, analytics, the user
 * and the feature flags. The screens come in as children, so they can read from all of these.
 */
import type { PropsWithChildren } from 'react'
import { LoadingScreen } from '#/components/loaders/LoadingScreen'
import { GlobalPropertiesProvider } from '#/core/analytics/GlobalPropertiesProvider'
import { ProductAnalyticsProvider } from '#/core/analytics/ProductAnalyticsProvider'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { FeatureFlagProvider } from '#/core/flags/FeatureFlagProvider'
import { UserProvider } from '#/core/session/UserProvider'
import { ErrorBoundary } from './ErrorBoundary'
import { upgradeSettings } from './upgradeSettings'

interface Props extends PropsWithChildren {
  /**
   * Gets the error after handleException has turned it into a handled one.
   */
  onError?: (error: HandledErrorType) => void
}

/** The providers that everybody gets, signed in or not. Each needs those outside it. */
export function AppProviders({ children, onError }: Props) {
  // The boundary is outermost, so a provider that throws while rendering ends on the error screen
  // too.
  return (
    <ErrorBoundary onError={onError}>
      <GlobalPropertiesProvider>
        <ProductAnalyticsProvider>
          <UserProvider
            spinner={<LoadingScreen testID="user-provider-loading" />}
            upgradeSettings={upgradeSettings}
          >
            <FeatureFlagProvider>{children}</FeatureFlagProvider>
          </UserProvider>
        </ProductAnalyticsProvider>
      </GlobalPropertiesProvider>
    </ErrorBoundary>
  )
}
