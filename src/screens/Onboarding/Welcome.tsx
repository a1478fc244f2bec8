/*
 * Greets a seller in the first run and offers three ways on: creating an item, importing some, or
 * going straight to the inventory. Each one changes the stored onboarding state and then replaces
 * this screen. Meanwhile `useFirstItemListener` watches for an item and leaves for the inventory
 * by itself when one is found.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { LoadingScreen } from '#/components/loaders/LoadingScreen'
import { EmptyState } from '#/components/messages/EmptyState'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { useUserSelectors } from '#/core/session/userContexts'
import { endFirstRun, onboardingStore } from './onboardingStore'
import { useFirstItemListener } from './useFirstItemListener'

export function Welcome() {
  const { replace } = useAppNavigation()
  const { firstName } = useUserSelectors()
  const waiting = useFirstItemListener()

  // Leaves the first run open: the new-user mark stays until `endFirstRun` is called.
  function createItem() {
    onboardingStore.setState({ item_form: true })
    replace('AuthenticatedStack', { screen: 'Item', params: { newItem: true, fromWelcome: true } })
  }

  function importItems() {
    onboardingStore.setState({ importing: true })
    replace('AuthenticatedStack', { screen: 'Import' })
  }

  function goToInventory() {
    // This path needs no item that could end the first run, so it is ended by hand; otherwise
    // `UserLobby` would bring the seller back to onboarding.
    endFirstRun()
    replace('AuthenticatedStack')
  }

  // Before the listener's first answer it is unknown whether there are items, and the choices
  // would flash up for a seller who already has some.
  if (waiting) return <LoadingScreen />
  return (
    <Page backgroundColor={colors.white} padding="x6" safeArea>
      <Container centered gap="x6" style={{ flexGrow: 1 }}>
        <Txt.Display role="heading" align="center" maxWidth="100%">{`Welcome ${firstName()}!`}</Txt.Display>
        <EmptyState
          picture="empty-inventory"
          text="Add an item once, then list it on all your marketplaces."
          padding="zero"
          style={{ flexGrow: 0 }}
        />
      </Container>
      <Container gap="x3">
        <Btn primary large text="Create New Item" onPress={createItem} />
        <Btn outlinePrimary large text="Import Items" onPress={importItems} />
        <Btn transparent text="Go to Inventory" onPress={goToInventory} />
      </Container>
    </Page>
  )
}
