import { type ComponentProps, createContext, use } from 'react'
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native'
import { colors, fontFamilyBold, fontSizes, maxFontScale } from '../theme'
import { withInlineStyleProps } from './withInlineStyleProps'

interface Props extends TextProps {
  bold?: boolean
  /** The weight between normal and bold. */
  medium?: boolean
  size?: number
  color?: string
  align?: TextStyle['textAlign']
  upper?: boolean
  letter?: number
  /** Digits of equal width, for money and counts. */
  tabular?: boolean
}

const LINE_HEIGHTS: Record<number, number> = { 10: 14, 12: 16, 14: 20, 16: 22, 17: 22, 20: 26, 28: 34 }

/** A text inside a text takes over its size and colour. */
const InsideText = createContext(false)

const BaseTxt = withInlineStyleProps(
  ({ bold, medium, size, color, align, upper, letter, tabular, style, children, ...props }: Props) => (
    <Text
      maxFontSizeMultiplier={maxFontScale.normal}
      {...props}
      style={[
        !use(InsideText) && styles.base,
        medium && styles.medium,
        bold && styles.bold,
        upper && styles.upper,
        tabular && styles.tabular,
        size !== undefined && { fontSize: size, lineHeight: LINE_HEIGHTS[size] ?? Math.round(size * 1.35) },
        color !== undefined && { color },
        align !== undefined && { textAlign: align },
        letter !== undefined && { letterSpacing: letter },
        style,
      ]}
    >
      {typeof children === 'object' ? <InsideText value>{children}</InsideText> : children}
    </Text>
  ),
)

export type TxtProps = ComponentProps<typeof BaseTxt>

function variant(preset: TxtProps) {
  return function TxtVariant(props: TxtProps) {
    return <BaseTxt {...preset} {...props} />
  }
}

export const Txt = Object.assign(BaseTxt, {
  /** Totals, the welcome. */
  Display: variant({ size: fontSizes.display, bold: true }),
  /** The first line of a screen. */
  Heading: variant({ size: fontSizes.heading, bold: true }),
  Title: variant({ size: fontSizes.title, bold: true }),
  Normal: variant({ size: fontSizes.base }),
  Small: variant({ size: fontSizes.small }),
  XSmall: variant({ size: fontSizes.xsmall }),
  /** SKUs, dates, help under an input. */
  Hint: variant({ size: fontSizes.small, color: colors.blackLightPlus1 }),
  /** Small spaced capitals: headers, badges, captions of figures. */
  Caption: variant({
    size: fontSizes.xsmall,
    bold: true,
    upper: true,
    letter: 1,
    maxFontSizeMultiplier: maxFontScale.compact,
  }),
  Error: variant({ color: colors.error }),
  BoldError: variant({ color: colors.error, bold: true }),
  /** A link within running text. One that stands alone is a `LinkButton`, which is easier to hit. */
  Link: variant({ color: colors.link, role: 'link' }),
  WithEmojis: variant({}),
})

const styles = StyleSheet.create({
  base: { color: colors.tralixBlack, fontSize: fontSizes.base, lineHeight: LINE_HEIGHTS[fontSizes.base] },
  medium: { fontWeight: '500' },
  bold: fontFamilyBold,
  upper: { textTransform: 'uppercase' },
  tabular: { fontVariant: ['tabular-nums'] },
})
