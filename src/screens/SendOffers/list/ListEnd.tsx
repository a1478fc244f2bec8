/*
 * Picks the one thing that ends the list of liked items: a request to connect, a placeholder, a
 * failure, an invitation to load more, or a closing message. The choice follows from the
 * connection passed in and from the store's loading, error and paging state. Both the retry and
 * the invitation call the client's `loadNextPage`.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { Alert } from '#/components/messages/Alert'
import { EmptyState } from '#/components/messages/EmptyState'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'
import type { ActiveConnection } from './useActiveConnection'

const CARD_HEIGHT = 170

/** What stands under the last card, or in place of the cards. */
export function ListEnd({ connection }: { connection: ActiveConnection }) {
  const { loadNextPage } = useSendOffersClient()
  const isLoading = useSendOffersState(sendOfferSelectors.isLoading)
  const error = useSendOffersState(sendOfferSelectors.error)
  const hasMoreItems = useSendOffersState(sendOfferSelectors.hasMoreItems)
  // Selecting a boolean and not the array means that a further page doesn't redraw this by itself;
  // only a change between empty and filled does.
  const hasItems = useSendOffersState(({ data }) => data.length > 0)

  // The order of these checks matters. A missing connection comes first, as no load can help
  // there. Loading goes before the error, so a retry shows the placeholder even if the old error
  // is still in the store.
  if (connection === 'missing') return <ConnectMarketplace />
  if (connection === 'checking' || isLoading) return <Skeleton />
  // The error also goes before `hasMoreItems`, so a page that failed offers a retry and not the
  // invitation to scroll.
  if (error) return <LoadFailure message={error} onRetry={loadNextPage} />
  if (hasMoreItems) return <LoadMoreMessage onPress={loadNextPage} />
  // Reached only when there is nothing more to load. With 12 items in the list this is the closing
  // message; with none it is the empty state.
  return hasItems ? <EndMessage /> : <NoItems />
}

/**
 * Trying again can't mend a missing connection, so the button leads to the screen where
 * marketplaces are connected.
 */
function ConnectMarketplace() {
  const { navigate } = useAppNavigation()
  return (
    <>
      <Alert
        error
        text={
          'We had trouble connecting to your account.\nPlease go to the marketplace to check that you are logged and connected and try again.'
        }
      />
      <Btn outlinePrimary text="Connect Marketplace" onPress={() => navigate('MarketplaceConnections')} />
    </>
  )
}

/**
 * Two blocks of a fixed height stand in for cards. The role and the label tell a screen reader
 * what the grey shapes mean.
 */
function Skeleton() {
  return (
    <Container role="progressbar" aria-label="Loading likes" gap="x3">
      <SkeletonAnimated height={CARD_HEIGHT} />
      <SkeletonAnimated height={CARD_HEIGHT} />
    </Container>
  )
}

/** A page can come back empty and leave the list too short to scroll, so a press loads too. */
function LoadMoreMessage({ onPress }: { onPress(): void }) {
  return (
    <ClickableViewComponent centered paddingV="x3" onPress={onPress}>
      <Txt bold align="center">
        Whoa! There are more likes waiting for you.
      </Txt>
      <Txt bold color={colors.link} align="center">
        Scroll down to load them!
      </Txt>
    </ClickableViewComponent>
  )
}

function EndMessage() {
  return (
    <Txt bold align="center" paddingV="x3">
      Yay! You received all your likes 🎉
    </Txt>
  )
}

/**
 * Takes the place of the cards, so it is drawn only when the list has none.
 */
function NoItems() {
  return (
    <EmptyState
      testID="no-results-image"
      picture="no-result-guy"
      text="You currently have no items available to make offers"
    />
  )
}
