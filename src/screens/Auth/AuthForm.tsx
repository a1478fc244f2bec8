/*
 * Frames the log-in and registration forms: optional content above, then the brand, the country
 * choice, the last error and the form's own fields. Loading and error come from the user store, so
 * a form passes neither in.
 */
import { useFocusEffect } from '@react-navigation/native'
import { type ReactNode, useCallback } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { useIsTablet } from '#/components/layout/useIsTablet'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Alert } from '#/components/messages/Alert'
import { Badge } from '#/components/messages/Badge'
import { SVGImages } from '#/components/pictures/SVGImages'
import { layoutStyles } from '#/components/theme'
import { useUserActions, useUserSelectors } from '#/core/session/userContexts'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { CountrySelector } from './CountrySelector'

/**
 * The badge depends on the stored country, the same value that CountrySelector sets below it.
 */
function Brand() {
  const [country] = useCountryStore()
  return (
    <Container horizontal alignItems="center" gap="x3">
      <SVGImages id="logo-tralix-square" size={44} />
      <Txt.Display role="heading">Tralix</Txt.Display>
      {country === 'UK' && <Badge color="danger">BETA</Badge>}
    </Container>
  )
}

/** What logging in and registering share: the country, the wait and the refusal. */
export function AuthForm({ above, children }: { above?: ReactNode; children: ReactNode }) {
  const { isLoading, errorDetails } = useUserSelectors()
  // The cleanup runs when the screen loses focus or unmounts, and also when the callback changes.
  // An inline callback would be new on each render and would wipe an error as soon as the form was
  // drawn again.
  const { resetErrorStatus } = useUserActions()
  const { bottom } = useSafeAreaInsets()
  const onTablet = useIsTablet()
  const error = errorDetails()

  // Both forms read one store: without this, the refusal of one would show on the other.
  useFocusEffect(useCallback(() => () => void resetErrorStatus(), [resetErrorStatus]))

  // On a phone the content sits at the bottom edge, clear of the safe area, and on a tablet in the
  // middle. The spinner stays outside the scrolling container, so it doesn't scroll away with the
  // form.
  return (
    <MoveUpOnKeyboardOpen>
      <Container scrollable fill justifyContent={onTablet ? 'center' : 'flex-end'} paddingB={bottom}>
        {above}
        <Container padding="x6" paddingB="x5" gap="x6" style={layoutStyles.column}>
          <Brand />
          <CountrySelector />
          {error && <Alert error text={error.message} />}
          <Container gap="x4">{children}</Container>
        </Container>
      </Container>
      {isLoading() && <LoadingSpinner />}
    </MoveUpOnKeyboardOpen>
  )
}
