/*
 * Shows the marketplaces to connect and, during the first run, a button that goes on to the
 * welcome screen. The bar with that button also listens for a first item, so the detour with
 * `apiOnly` has neither.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { BottomBar } from '#/components/layout/BottomBar'
import { Page } from '#/components/layout/Page'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { MarketplacesConnectionList } from '../Connections/MarketplacesConnectionList'
import { onboardingStore } from './onboardingStore'
import { useFirstItemListener } from './useFirstItemListener'

/** Always enabled: connecting can wait. */
function ContinueBar() {
  const { replace } = useAppNavigation()
  // The result is not used: the button works before the first answer is there.
  useFirstItemListener()

  const goOn = () => {
    // `UserLobby` reads this stored step on a later start and opens the welcome screen instead of
    // this one.
    onboardingStore.setState({ onboarding: true })
    replace('Welcome')
  }

  return (
    <BottomBar>
      <Btn primary fill text="Continue" onPress={goOn} />
    </BottomBar>
  )
}

/** The first step of the first run; with `apiOnly`, a detour from the import tab. */
export function Onboarding({ route }: ScreenProps<'Onboarding'>) {
  const apiOnly = route.params?.apiOnly === true
  return (
    <Container fill>
      <Page paddingT="x3">
        <MarketplacesConnectionList apiOnly={apiOnly} />
      </Page>
      {!apiOnly && <ContinueBar />}
    </Container>
  )
}
