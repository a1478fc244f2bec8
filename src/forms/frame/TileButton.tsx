/*
 * Draws a pressable tile with an icon above a short caption, which also gives the tile its
 * accessibility label. What it does when pressed comes from the caller's properties.
 */
import { type ClickableProps, ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import type { IconName } from '#/components/pictures/glyphs'
import { borderRadius, colors, maxFontScale, sizes } from '#/components/theme'

/** The small square beside an editor's input: an icon over one word. */
export function TileButton({
  icon,
  caption,
  ...props
}: ClickableProps & { icon: IconName; caption: string }) {
  // The caller's properties are spread last and win over the defaults. A style passed in replaces
  // the one here as a whole, and with it the minimum width.
  return (
    <ClickableViewComponent
      accessibilityLabel={`${caption} Button`}
      centered
      minHeight={sizes.x12}
      padding="x1"
      borderRadius={borderRadius.medium}
      backgroundColor={colors.blueLight}
      style={{ minWidth: sizes.x12 }}
      {...props}
    >
      <Icon name={icon} size={18} color={colors.blueDarkPlus1} />
      <Txt.XSmall bold color={colors.blueDarkPlus1} maxFontSizeMultiplier={maxFontScale.compact}>
        {caption}
      </Txt.XSmall>
    </ClickableViewComponent>
  )
}
