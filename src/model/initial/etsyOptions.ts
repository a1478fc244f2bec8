/**
 * Holds the fixed choices for three Etsy questions, each a stored value with its label, and a
 * look-up that renews outdated period values. A new Etsy listing takes the first entry of each
 * list, so their order decides its defaults: 'someone_else', '0' and 'made_to_order'.
 */
export const whoMadeItOptions = [
  { value: 'someone_else', label: 'Another company or person' },
  { value: 'collective', label: 'A member of my shop' },
  { value: 'i_did', label: 'I did' },
] as const

/**
 * The values are text, so a strict comparison with the number 0 or 1 fails.
 */
export const whatIsItOptions = [
  { value: '0', label: 'A finished product' },
  { value: '1', label: 'A supply or tool to make things' },
] as const

/**
 * A new period goes below the first entry, which is the default. Renaming a value also needs its
 * old name in `mappingOptionsWhenMade`; '2020_2022' takes two look-ups there, by way of
 * '2020_2024', to reach '2020_2025'.
 */
export const whenWasItMadeOptions = [
  { value: 'made_to_order', label: 'Made To Order (Not Yet Made)' },
  { value: '2020_2025', label: '2020 - 2025 (Recently)' },
  { value: '2010_2019', label: '2010 - 2019 (Recently)' },
  { value: '2006_2009', label: '2006 - 2009 (Recently)' },
  { value: 'before_2006', label: 'Before 2006 (Vintage)' },
  { value: '2000_2005', label: '2000 - 2005 (Vintage)' },
  { value: '1990s', label: '1990s (Vintage)' },
  { value: '1980s', label: '1980s (Vintage)' },
  { value: '1970s', label: '1970s (Vintage)' },
  { value: '1960s', label: '1960s (Vintage)' },
  { value: '1950s', label: '1950s (Vintage)' },
  { value: '1940s', label: '1940s (Vintage)' },
  { value: '1930s', label: '1930s (Vintage)' },
  { value: '1920s', label: '1920s (Vintage)' },
  { value: '1910s', label: '1910s (Vintage)' },
  { value: '1900s', label: '1900 - 1909 (Vintage)' },
  { value: '1800s', label: '1800s (Vintage)' },
  { value: '1700s', label: '1700s (Vintage)' },
  { value: 'before_1700', label: 'Before 1700 (Vintage)' },
] as const

/** Etsy renames its periods as the years pass. One look-up moves a stored value one generation forward. */
export const mappingOptionsWhenMade: Readonly<Record<string, string>> = {
  '2020_2022': '2020_2024',
  '2003_2009': '2005_2009',
  before_2003: 'before_2005',
  '2000_2002': '2000_2004',
  '2020_2023': '2020_2024',
  '2004_2009': '2005_2009',
  before_2004: 'before_2005',
  '2000_2003': '2000_2004',
  before_2005: 'before_2006',
  '2000_2004': '2000_2005',
  '2005_2009': '2006_2009',
  '2020_2024': '2020_2025',
}
