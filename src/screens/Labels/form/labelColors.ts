import { colors } from '#/components/theme'

/** In the order of the swatches. Labels store these values as they are spelled. */
export const DEFAULT_LABEL_COLOR_OPTIONS: readonly { value: string; name: string }[] = [
  { value: colors.purple, name: 'Indigo' },
  { value: colors.tralixPink, name: 'Pink' },
  { value: colors.orange, name: 'Orange' },
  { value: colors.blackLightPlus1, name: 'Slate' },
  { value: colors.teal, name: 'Teal' },
  { value: colors.tealDarkLess1, name: 'Green' },
  { value: colors.blueLightPlus1, name: 'Lavender' },
  { value: colors.pinkLightPlus1, name: 'Rose' },
  { value: colors.purpleLightPlus2, name: 'Purple' },
  { value: colors.golden, name: 'Gold' },
]
