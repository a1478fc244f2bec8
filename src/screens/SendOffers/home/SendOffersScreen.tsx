/*
 * Lists the marketplaces that can send offers, each as a button with its count of likes. The
 * counts come from the store by marketplace. A press makes that marketplace the active one and
 * then opens the form screen, which takes no parameter and finds its marketplace in the store.
 */
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { Badge } from '#/components/messages/Badge'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { borderRadius, colors, shadow, sizes } from '#/components/theme'
import { useCountryCode } from '#/core/session/useCountryCode'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { getBetaMarketplaceFlagForMobile } from '#/marketplaces/connections/availability'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { BetaBadge } from '#/screens/Connections/BetaBadge'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { PressableBlock } from '../PressableBlock'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'
import { useSendOfferMarketplaces } from '../useSendOfferMarketplaces'

export function SendOffersScreen() {
  // A marketplace that has no total yet is missing from this record, and its button shows 0.
  const totals = useSendOffersState(sendOfferSelectors.totalByMarketplace)
  return (
    <Page gap="x3">
      <Txt.Heading>Send Offers</Txt.Heading>
      {useSendOfferMarketplaces().map((id) => (
        <MarketplaceButton key={id} marketplaceID={id} total={totals[id] ?? 0} />
      ))}
    </Page>
  )
}

function MarketplaceButton({ marketplaceID, total }: { marketplaceID: OfferMarketplace; total: number }) {
  const { navigate } = useAppNavigation()
  const { filterBy } = useSendOffersClient()
  // The flag depends on the seller's country as well as on the marketplace, and only whether there
  // is one matters here.
  const isBeta = Boolean(getBetaMarketplaceFlagForMobile(marketplaceID, useCountryCode()))
  const name = marketplaceNames(marketplaceID)

  // Serves both the whole block and the name inside it.
  function open() {
    // Goes before the navigation, so that the form screen finds the new marketplace on its first
    // render and not the one opened before.
    filterBy({ filter: 'activeMarketplace', value: marketplaceID })
    navigate('SendOffersByMarketplace')
  }

  // The left edge takes the marketplace's own colour, which means that `colors` needs an entry
  // under each marketplace's id. The badge stands out only when there is something to offer on: a
  // total of 3 is drawn in 'tralixBlue', and 0 in 'default'.
  return (
    <PressableBlock
      horizontal
      alignItems="center"
      gap="x3"
      padding="x3"
      minHeight={sizes.x16}
      backgroundColor={colors.white}
      borderRadius={borderRadius.base}
      borderLeftWidth={sizes.x1}
      borderLeftColor={colors[marketplaceID]}
      style={shadow.card}
      onPress={open}
    >
      <MarketplaceLogo marketplaceID={marketplaceID} size={40} />
      <Container fill alignItems="flex-start" gap="x1">
        <ClickableViewComponent accessibilityLabel={name} onPress={open}>
          <Txt.Title testID={`open-${marketplaceID}-form`}>{name}</Txt.Title>
        </ClickableViewComponent>
        {isBeta && <BetaBadge marketplaceID={marketplaceID} />}
      </Container>
      <Badge
        color={total > 0 ? 'tralixBlue' : 'default'}
        testID={`${marketplaceID}-likes`}
        style={styles.pill}
      >
        {total}
      </Badge>
      <Icon name="chevron-right" size={24} color={colors.blackLightPlus1} />
    </PressableBlock>
  )
}

/**
 * Rounds the badge fully, so a single digit and a longer number both sit in a pill.
 */
const styles = StyleSheet.create({ pill: { borderRadius: borderRadius.circle } })
