import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderRadius, colors, sizes } from '#/components/theme'

/** Of a label with its box, for the placeholder that stands in for them. */
export const FIELD_HEIGHT = 76

interface Props {
  name: RouteParams['SendOffersByMarketplaceField']['fieldName']
  label: string
  required?: boolean
  /** The label of what is chosen. */
  text?: string
}

/** Looks like an input, and opens the field's picker. */
export function ChoiceRow({ name, label, required, text }: Props) {
  const { navigate } = useAppNavigation()
  return (
    <ClickableViewComponent
      accessibilityLabel={label}
      gap="x2"
      onPress={() => navigate('SendOffersByMarketplaceField', { fieldName: name })}
    >
      <Txt bold>
        {label}
        {required && <Txt.Error>{' *'}</Txt.Error>}
      </Txt>
      <Container
        horizontal
        alignItems="center"
        gap="x2"
        paddingH="x3"
        paddingV="x2"
        minHeight={sizes.x12}
        borderRadius={borderRadius.medium}
        backgroundColor={colors.blackLightPlus3}
      >
        <Txt fill>{text}</Txt>
        <Icon name="chevron-right" size={16} color={colors.blackLightPlus1} />
      </Container>
    </ClickableViewComponent>
  )
}
