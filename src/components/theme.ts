import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'

export const sizes = {
  zero: 0,
  x1: 4,
  x2: 8,
  x3: 12,
  x4: 16,
  x5: 20,
  x6: 24,
  x7: 28,
  x8: 32,
  x12: 48,
  x16: 64,
  x20: 80,
} as const

export const spacing = { base: 20, small: 10 } as const

/** The least width and height of anything that is pressed. */
export const TOUCH_TARGET = 44

export const PRESSED_OPACITY = 0.7

export const fontSizes = {
  xsmall: 10,
  h6: 11,
  small: 12,
  base: 14,
  title: 16,
  medium: 17,
  heading: 20,
  display: 28,
} as const

/** How far text grows with the seller's setting. `compact` is for headers, badges, chips and tab labels. */
export const maxFontScale = { compact: 1.3, normal: 2 } as const

/** The app's font is the system's, whose bold face is chosen by weight. */
export const fontFamilyBold = { fontWeight: '700' } satisfies TextStyle

export const borderRadius = { small: 3, medium: 4, base: 6, strong: 8, sheet: 16, circle: 50 } as const

// Label documents store some of these values as they are spelled here, letter case included.
const palette = {
  white: '#ffffff',
  whiteLight: 'rgba(255, 255, 255, 0.7)',
  black: '#252525',
  tralixBlack: '#141A21',
  blackLight: '#45444A',
  blackLightPlus1: '#6D6C71',
  blackLightPlus2: '#c5c5c5',
  blackLightPlus3: '#F3F3F3',
  gray: '#E5E5E5',
  grayDark: '#5A5A5F',
  grayMedium: '#6D6C71',
  grayMediumLight: '#BCC9D8',
  grayLight: '#EFEFEF',
  grayLightPlus1: '#E5E5E5',
  blue: '#4852e8',
  blueDarkPlus1: '#3A43C9',
  blueDarkPlus3: '#5157DF',
  blueMiddle: '#9BA1F5',
  blueLight: '#ECEEFF',
  blueLightPlus1: '#A7AAFF',
  blueLightPlus2: '#CCCEFE',
  blueLightPlus3: '#F5F8FF',
  purpleLightPlus2: '#876EC5',
  tralixSuccess: '#61D21B',
  tralixSuccess1: '#E1FFCD',
  tralixSuccess2: '#3A7713',
  teal: '#35C7A6',
  tealDark: '#1C5F50',
  tealDarkLess1: '#308B77',
  tealLight: '#D9F5EE',
  tralixPink: '#FF4677',
  pinkLightPlus1: '#FF97B2',
  pinkLighter: '#FFF1F5',
  orange: '#FE9D48',
  golden: '#FFCC41',
  yellowLight: '#FFF4D6',
  yellowDark: '#7A5B00',
  error: '#B43C3C',
  errorLess1: '#811515',
  errorLightP1: '#FFE4E4',
} as const

const marketplaceColors = {
  amazon: '#FF9400',
  craigslist: '#800080',
  curtsy: '#F7A8C4',
  depop: '#F24423',
  ebay: '#0F66CE',
  etsy: '#F27224',
  facebook: '#1668DC',
  grailed: '#1A1A1A',
  'in-person': '#B53658',
  instagram: '#C13584',
  kidizen: '#EF7B6C',
  mercari: '#5E6DF2',
  offerup: '#00A87E',
  other: palette.blueDarkPlus3,
  poshmark: '#822533',
  sellhound: '#3D5A80',
  sellwild: '#2E9E6B',
  shopify: '#95BF47',
  'the-realreal': '#4A4A4A',
  thredup: '#5BC2A7',
  thrilling: '#E4572E',
  tradesy: '#C9A7A0',
  vestiaire: '#FF5A27',
  'vestiaire-collective': '#FF5A27',
  vinted: '#007782',
  wallapop: '#13c1ac',
  whatnot: '#F9DC00',
} as const

export const colors = {
  ...palette,
  ...marketplaceColors,
  primary: palette.blue,
  link: palette.blue,
  purple: palette.blueDarkPlus3,
  red: palette.error,
  redLight: palette.errorLightP1,
  redDark: palette.errorLess1,
  errorWarning: palette.error,
  green: palette.tralixSuccess,
  greenDark: palette.tralixSuccess2,
  pinkLight: palette.pinkLightPlus1,
} as const

/** The colour of a marketplace or another place of sale, if it has one. */
export function marketplaceColor(marketplaceID: string): string | undefined {
  return Object.entries(marketplaceColors).find(([id]) => id === marketplaceID)?.[1]
}

export const shadow = {
  card: { boxShadow: '0 1px 3px rgba(20, 26, 33, 0.08)' },
} satisfies Record<string, ViewStyle>

export const layoutStyles = StyleSheet.create({
  fill: { flex: 1, margin: 0, padding: 0 },
  /** Keeps forms, menus and sheets at a readable width on a tablet. */
  untouchable: { pointerEvents: 'none' },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center' },
})

export const overlayStyle = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, backgroundColor: 'rgba(20, 26, 33, 0.5)' },
})

export const borderLineStyles = StyleSheet.create({
  bottomOnly: { borderBottomWidth: 1, borderBottomColor: colors.blackLightPlus3 },
  topOnly: { borderTopWidth: 1, borderTopColor: colors.blackLightPlus3 },
})
