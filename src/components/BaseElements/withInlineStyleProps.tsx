/*
 * Wraps a component so that layout can be given as plain properties. One table maps each property
 * name to a function that makes a style from its value; the wrapper runs the properties through
 * it, gathers the results in one object and passes everything else on untouched.
 */
import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { sizes } from '../theme'

/** A step of the theme's scale, or points. */
type Space = keyof typeof sizes | number

/**
 * The keys are the short property names, and the values are the style keys that they set.
 */
const SPACES = {
  margin: 'margin',
  marginT: 'marginTop',
  marginB: 'marginBottom',
  marginL: 'marginLeft',
  marginR: 'marginRight',
  marginH: 'marginHorizontal',
  marginV: 'marginVertical',
  padding: 'padding',
  paddingT: 'paddingTop',
  paddingB: 'paddingBottom',
  paddingL: 'paddingLeft',
  paddingR: 'paddingRight',
  paddingH: 'paddingHorizontal',
  paddingV: 'paddingVertical',
  gap: 'gap',
} as const

/**
 * Switches stand for a fixed style and take no value. One that is false adds nothing, and does not
 * undo another.
 */
const SWITCHES = {
  vertical: { flexDirection: 'column' },
  horizontal: { flexDirection: 'row' },
  fill: { flex: 1 },
  centered: { alignItems: 'center', justifyContent: 'center' },
} satisfies Record<string, ViewStyle>

/**
 * These keep their name and value as a style. A name missing here reaches the component as an
 * ordinary property.
 */
const PLAIN = [
  'width',
  'height',
  'minHeight',
  'maxHeight',
  'maxWidth',
  'justifyContent',
  'alignItems',
  'alignSelf',
  'flexWrap',
  'flexShrink',
  'backgroundColor',
  'borderRadius',
  'borderWidth',
  'borderTopWidth',
  'borderBottomWidth',
  'borderLeftWidth',
  'borderRightWidth',
  'borderColor',
  'borderTopColor',
  'borderBottomColor',
  'borderLeftColor',
  'borderRightColor',
  'opacity',
] as const

export type InlineStyleProps = { [Name in keyof typeof SPACES]?: Space } & {
  [Name in keyof typeof SWITCHES]?: boolean
} & Pick<ViewStyle, (typeof PLAIN)[number]>

type ToStyle = (value: unknown) => object | undefined

/**
 * `x4` is looked up in the theme's scale, while a number such as 10 is used as it is.
 */
const points = (space: Space) => (typeof space === 'number' ? space : sizes[space])

/**
 * Built once for all wrapped components, so that a render costs one lookup per property.
 */
const toStyle = new Map<string, ToStyle>([
  ...PLAIN.map((name): [string, ToStyle] => [name, (value) => ({ [name]: value })]),
  ...Object.entries(SWITCHES).map(([name, style]): [string, ToStyle] => [
    name,
    (on) => (on ? style : undefined),
  ]),
  ...Object.entries(SPACES).map(([name, key]): [string, ToStyle] => [
    name,
    (space) => ({ [key]: points(space as Space) }),
  ]),
])

/** Lets a component take layout as plain properties (`marginT="x4"`). They reach it in `style`, under the caller's own. */
export function withInlineStyleProps<Props extends { style?: StyleProp<ViewStyle> }>(
  Component: ComponentType<Props>,
) {
  return function WithInlineStyleProps(props: Props & InlineStyleProps) {
    const own: Record<string, unknown> = {}
    let inline: object | undefined
    for (const [name, value] of Object.entries(props)) {
      const convert = toStyle.get(name)
      // An undefined value is dropped, so callers can write `width={icon ? height : undefined}`.
      // Among properties that set the same style key, the one written last wins.
      if (!convert) own[name] = value
      else if (value !== undefined) inline = Object.assign(inline ?? {}, convert(value))
    }
    // Replaces the `style` that the loop copied. Without layout properties, the caller's style is
    // passed on as the same object.
    if (inline) own.style = [inline, props.style]
    return <Component {...(own as Props)} />
  }
}
