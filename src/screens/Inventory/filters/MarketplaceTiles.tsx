/*
 * Draws marketplaces as logos, either as small discs in a filter's row or as tiles that are
 * switched on and off. The tiles keep no state: the parent passes in the chosen ids and gets a
 * complete new list from onChange on each press. Both forms draw through Logo, which gives the
 * app's own origin the general picture, since it is not a marketplace id.
 */
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { borderRadius, colors, sizes, TOUCH_TARGET } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { ChoiceDisc } from '#/forms/fields/dropdown/ChosenChips'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'

/** The origin of items made in the app. */
export const OWN_ORIGIN = 'tralix'

/**
 * Smaller than a touch target, so hitSlop adds half of the difference on each side of the tile.
 */
const TILE = 40

const Logo = ({ id, size }: { id: string; size: number }) => (
  <MarketplaceLogo marketplaceID={id === OWN_ORIGIN ? 'general' : id} size={size} />
)

function RoundedMarketplaceIcon({ value }: DropdownOption) {
  return (
    <ChoiceDisc>
      <Logo id={String(value)} size={18} />
    </ChoiceDisc>
  )
}

/** For the row of a filter by marketplaces. */
export const asLogos = (ids: string[]) => ({
  chosen: ids.map((id) => ({ value: id, label: marketplaceNames(id) })),
  itemsToRender: 3,
  rounded: true,
  // The spread result becomes props of FilterRow, which hands this function on to the chips and
  // joins the labels into the row's text.
  renderOption: (option: DropdownOption) => <RoundedMarketplaceIcon {...option} />,
})

interface Props {
  offered: string[]
  chosen: string[]
  /** A chosen tile stays enabled whatever this says. */
  isEnabled?: (id: string) => boolean
  onChange: (chosen: string[]) => void
  testID: string
  tileTestIDPrefix: string
}

export function MarketplaceTiles({ offered, chosen, isEnabled, onChange, testID, tileTestIDPrefix }: Props) {
  return (
    <Container testID={testID} horizontal flexWrap="wrap" gap="x2">
      {offered.map((id) => {
        const isChosen = chosen.includes(id)
        // Compared with false on purpose: without an isEnabled callback the result is undefined,
        // and the tile stays enabled. A chosen tile skips the check, so a choice can be undone
        // after its marketplace is no longer enabled.
        const disabled = !isChosen && isEnabled?.(id) === false
        return (
          <ClickableViewComponent
            key={id}
            role="checkbox"
            aria-checked={isChosen}
            testID={`${tileTestIDPrefix}-${id}-logo-button`}
            disabled={disabled}
            centered
            width={TILE}
            height={TILE}
            hitSlop={(TOUCH_TARGET - TILE) / 2}
            borderWidth={2}
            borderRadius={borderRadius.strong}
            borderColor={isChosen ? colors.primary : 'transparent'}
            backgroundColor={isChosen ? colors.blueLight : colors.blackLightPlus3}
            onPress={() => onChange(isChosen ? chosen.filter((other) => other !== id) : [...chosen, id])}
          >
            <Container opacity={disabled ? 0.4 : 1}>
              <Logo id={id} size={sizes.x7} />
            </Container>
          </ClickableViewComponent>
        )
      })}
    </Container>
  )
}
