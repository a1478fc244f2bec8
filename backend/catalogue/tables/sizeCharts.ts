export type SizeSystem = 'Letter' | 'Waist' | 'Age' | 'US' | 'UK' | 'EU'

export interface SizeChart {
  /** The sizes of each system. Those at the same place are equal. */
  systems: Partial<Record<SizeSystem, string[]>>
  /** The size types; the first is taken where the seller names none. */
  types?: string[]
}

const sizes = (row: string) => row.trim().split(/ +/)

// biome-ignore format: equal sizes stand under each other
export const SIZE_CHARTS = {
  womenClothing: {
    types: ['Regular', 'Petite', 'Plus', 'Tall'],
    systems: {
      Letter: sizes('XXS XS XS S  S  M  M  L  L  XL XL XXL'),
      US:     sizes('00  0  2  4  6  8  10 12 14 16 18 20'),
      UK:     sizes('2   4  6  8  10 12 14 16 18 20 22 24'),
    },
  },
  menClothing: { types: ['Regular', 'Big & Tall'], systems: { Letter: sizes('XS S M L XL XXL 3XL') } },
  waist: { types: ['Regular', 'Big & Tall'], systems: { Waist: sizes('28 29 30 31 32 33 34 36 38 40 42 44') } },
  kids: { systems: { Age: sizes('0-3M 3-6M 6-12M 12-18M 2T 3T 4T 5-6Y 7-8Y 9-10Y 11-12Y') } },
  womenShoes: {
    systems: {
      US: sizes('5  5.5  6  6.5  7  7.5  8  8.5  9  9.5  10 11'),
      UK: sizes('3  3.5  4  4.5  5  5.5  6  6.5  7  7.5  8  9'),
      EU: sizes('36 36.5 37 37.5 38 38.5 39 39.5 40 40.5 41 42'),
    },
  },
  menShoes: {
    systems: {
      US: sizes('7  7.5  8  8.5  9  9.5  10 10.5 11 11.5 12 13'),
      UK: sizes('6  6.5  7  7.5  8  8.5  9  9.5  10 10.5 11 12'),
      EU: sizes('40 40.5 41 41.5 42 42.5 43 43.5 44 44.5 45 46'),
    },
  },
} satisfies Record<string, SizeChart>
