/*
 * Warns that a marketplace is in beta before the user connects it. The caller owns the visibility:
 * the backdrop and the close button call `onClose`, and "I Understand" calls only `onConnect`.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { marketplaceNames } from '#/core/text/marketplaceNames'

interface Props {
  visible: boolean
  marketplaceID?: string
  onClose(): void
  /**
   * The popup doesn't hide itself after this call, so the handler must also see to `visible`.
   */
  onConnect(): void
}

export function BetaWarningModal({ visible, marketplaceID, onClose, onConnect }: Props) {
  // The id is optional, as there may be no marketplace to warn about. The check also narrows its
  // type to a string for the logo and the name below.
  if (!visible || !marketplaceID) return null
  return (
    <OverlayView testID="beta-warning-popup" accessibilityLabel="Beta notice" onBackdropPress={onClose}>
      <CloseBtn onPress={onClose} left={<MarketplaceLogo marketplaceID={marketplaceID} />} />
      <Container scrollable padding="x4" gap="x4">
        <Txt>
          <Txt bold>{`${marketplaceNames(marketplaceID)} is now available to use on Tralix!`}</Txt>
          {' It is currently in public beta, which means you could potentially experience an error.'}
        </Txt>
        <Txt>
          If you do experience a bug or error, please report it to us through the Help button, so we can
          resolve it.
        </Txt>
        <Btn primary large text="I Understand" marginT="x2" onPress={onConnect} />
      </Container>
    </OverlayView>
  )
}
