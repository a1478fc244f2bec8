/*
 * Shows the picker of one form field, found by the name in the route parameters, above a bar that
 * leads back to the form. The pickers write to the form themselves, so this screen carries no
 * value.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { layoutStyles } from '#/components/theme'
import { lookUp } from '#/model/lookUp'
import { OfferPriceBasedOnField } from './OfferPriceBasedOnField'
import { DiscountShippingField } from './poshmark/DiscountShippingField'

/**
 * The keys are the `fieldName` values that the rows navigate with. A new picker needs an entry
 * here with a `Screen`.
 */
const FIELDS = { discountShipping: DiscountShippingField, offerPriceBasedOn: OfferPriceBasedOnField }

/** A choice is in the form at once: "Confirm" only returns. */
export function SendOffersByMarketplaceField({ route }: ScreenProps<'SendOffersByMarketplaceField'>) {
  const { navigate } = useAppNavigation()
  const field = lookUp(FIELDS, route.params.fieldName)
  // A name outside the table gets a message in place of a picker, without the "Confirm" bar.
  if (!field) return <Txt padding="x4">This field is currently unsupported</Txt>

  return (
    <>
      <Container fill padding="x4" style={layoutStyles.column}>
        <field.Screen />
      </Container>
      <BottomBar>
        <Btn primary fill text="Confirm" onPress={() => navigate('SendOffersByMarketplace')} />
      </BottomBar>
    </>
  )
}
