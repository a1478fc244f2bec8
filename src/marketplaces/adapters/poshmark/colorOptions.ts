// biome-ignore format: a list of single words
const COLOURS = [
  'Black', 'Blue', 'Brown', 'Cream', 'Gold', 'Gray', 'Green', 'Orange',
  'Pink', 'Purple', 'Red', 'Silver', 'Yellow', 'Tan', 'White',
] as const

export const colorOptions = COLOURS.map((colour) => ({ value: colour, label: colour }))
