/*
 * Shows messages, loaders, the frame of a screen and the states of a page that has nothing to
 * list. The sections hold no state and depend on no live data: their texts and statuses are fixed,
 * and the handlers they pass are doNothing, so a press on a tab, a close button or a retry reaches
 * a function with no effect.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { MenuRow } from '#/components/layout/MenuRow'
import { RowGroup } from '#/components/layout/RowGroup'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { Alert } from '#/components/messages/Alert'
import { Badge } from '#/components/messages/Badge'
import { EmptyState } from '#/components/messages/EmptyState'
import { FailedState } from '#/components/messages/FailedState'
import { Label } from '#/components/messages/Label'
import { ShopifyAlert } from '#/components/messages/ShopifyAlert'
import { FormListingStatusBadge, InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { BackButton } from '#/components/navigation/BackButton'
import { Header } from '#/components/navigation/Header'
import { colors } from '#/components/theme'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TabBarButton } from '#/navigation/tabs/TabBarButton'
import { TabButton } from '#/navigation/tabs/TabButton'
import { doNothing, Shelf } from './Shelf'

/**
 * The const assertion keeps the names as literal types instead of widening them to string, so the
 * compiler can check them against the colours that Badge accepts. Each name is also the badge's
 * text and key, so none may appear twice.
 */
const BADGE_COLORS = ['secondary', 'danger', 'success', 'green', 'orange', 'tralixBlue'] as const
const STATUSES = ['listed', 'delisting', 'sold']

/**
 * The looks of Alert are boolean props, shown here one at a time, some with an icon, a title or a
 * close handler. The error alert has an HTML link in its text, to show a message that carries
 * markup. Of the labels, the first has no colour and the second gets a search text that differs in
 * case from the part of the name it matches.
 */
export function Messages() {
  return (
    <>
      <Shelf>
        {BADGE_COLORS.map((color) => (
          <Badge key={color} color={color}>
            {color}
          </Badge>
        ))}
      </Shelf>
      <Shelf>
        {STATUSES.map((status) => (
          <InventoryListingStatusBadge key={status} status={status} />
        ))}
        <FormListingStatusBadge status="notListed" />
      </Shelf>
      <Shelf>
        <Label label={{ name: 'Multi Quantity' }} />
        <Label label={{ name: 'Spring Drop', color: colors.tralixPink }} search="drop" />
        <Label label={{ name: 'Vintage', color: colors.orange }} />
      </Shelf>
      <Alert error title="Poshmark:" text='Refused. See <a href="https://example.com/rules">the rules</a>.' />
      <Alert warning text="You are allowed to create only 500 unique Tralix Labels" />
      <Alert blue iconName="info-circle" text="A notice that can be closed." onClose={doNothing} />
      <Alert success iconName="check" text="Template applied! Remember to save your item to list it." />
      <Alert star text="Something new." />
      <ShopifyAlert status="notListed" />
    </>
  )
}

/**
 * The two boxes have the same fixed height, so the spinner and the saved mark can be compared side
 * by side. The skeletons below them imitate a row still loading: a square for the picture, then a
 * full line of text and one of 40% of the width.
 */
export function Loaders() {
  return (
    <>
      <Shelf>
        <Container fill height={148}>
          <LoadingSpinner text="Saving" />
        </Container>
        <Container fill height={148}>
          <LoadingSaved />
        </Container>
      </Shelf>
      <Shelf>
        <SkeletonAnimated width={64} height={64} />
        <Container fill gap="x2">
          <SkeletonAnimated height={14} />
          <SkeletonAnimated height={14} width="40%" />
        </Container>
        <CustomLoader height={20} />
      </Shelf>
    </>
  )
}

/**
 * Builds a small screen inside a bordered box: header, content, bottom bar and tab bar, in the
 * order they take from top to bottom. The rows of the menu differ in what they open and in the
 * danger and disabled looks.
 */
export function Frames() {
  // The tabs sit in a container with the tablist role, which assistive technology needs to present
  // them as one group. One tab is focused, and the other is not and carries news, so both looks
  // are visible at once.
  return (
    <Container backgroundColor={colors.blackLightPlus3} borderWidth={1} borderColor={colors.gray}>
      <Header title="Header" left={<BackButton onPress={doNothing} />} />
      <Container padding="x4" gap="x3">
        <Card>
          <Txt>Card</Txt>
        </Card>
        <RowGroup>
          <MenuRow iconName="store" title="MenuRow" />
          <MenuRow iconName="life-buoy" title="Opens the browser" opens="browser" />
          <MenuRow iconName="trash" title="Danger" opens="nothing" danger />
          <MenuRow iconName="log-out" title="Disabled" opens="nothing" disabled />
        </RowGroup>
      </Container>
      <BottomBar>
        <Btn primary fill text="BottomBar" />
        <Btn outlineBlackLightPlus1 icon iconName="dropdown-main" accessibilityLabel="More actions" />
      </BottomBar>
      <Container role="tablist" horizontal minHeight={64} marginT="x2" backgroundColor={colors.white}>
        <TabButton focused open={doNothing} label="Inventory" iconName="inventory-outline" action="kit" />
        <TabBarButton />
        <TabButton
          focused={false}
          open={doNothing}
          news="You have likes available"
          label="Send Offers"
          iconName="dollar-fly"
          action="kit"
        />
      </Container>
    </Container>
  )
}

/**
 * The empty state takes its action as a child, whereas the failed state gets a retry handler. The
 * failure text is read from the shared dictionary, so it follows any change of wording there.
 */
export function States() {
  return (
    <>
      <EmptyState picture="empty-inventory" text="Your inventory is empty.">
        <Btn primary large text="Create New Item" />
      </EmptyState>
      <FailedState message={errorMessagesDict.networkError} onRetry={doNothing} />
    </>
  )
}
