/*
 * Draws a form field whose value is chosen on another screen: a label over a box with the chosen
 * text and a chevron. It holds no value of its own; the caller passes the text, and a press opens
 * the picker screen with the field's name as route parameter.
 */
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderRadius, colors, sizes } from '#/components/theme'
import { PressableBlock } from '../PressableBlock'

/** Of a label with its box, for the placeholder that stands in for them. */
export const FIELD_HEIGHT = 76

interface Props {
  /**
   * Typed from the route's parameter, so a row can't name a field that the picker's route doesn't
   * accept.
   */
  name: RouteParams['SendOffersByMarketplaceField']['fieldName']
  label: string
  required?: boolean
  /** The label of what is chosen. */
  text?: string
}

/** Looks like an input, and opens the field's picker. */
export function ChoiceRow({ name, label, required, text }: Props) {
  const { navigate } = useAppNavigation()
  // Shared by the block and the label inside it, so a press on either one leads to the same
  // picker.
  const open = () => navigate('SendOffersByMarketplaceField', { fieldName: name })
  return (
    <PressableBlock gap="x2" testID={`${name}-row`} onPress={open}>
      <ClickableViewComponent accessibilityLabel={label} onPress={open}>
        <Txt bold>
          {label}
          {required && <Txt.Error>{' *'}</Txt.Error>}
        </Txt>
      </ClickableViewComponent>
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
    </PressableBlock>
  )
}
