export const countryCodeToLangCode = { US: 'en-US', UK: 'en-GB', ES: 'es', IT: 'it' } as const

export type LanguageCode = (typeof countryCodeToLangCode)[keyof typeof countryCodeToLangCode]

const LANGUAGE_NAMES = new Map([
  ['en-US', 'english'],
  ['en-GB', 'english'],
  ['es', 'spanish'],
  ['it', 'italian'],
])

export const prettyCountryCode = (languageCode: string) => LANGUAGE_NAMES.get(languageCode)

/** That of the United States for a country that is missing or unknown. */
export function languageOfCountry(countryCode?: string | null): LanguageCode {
  return Object.entries(countryCodeToLangCode).find(([country]) => country === countryCode)?.[1] ?? 'en-US'
}
