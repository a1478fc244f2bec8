/** Vestiaire's currencies, by its own identifiers. */
export const currencies = [
  { value: '19', label: 'AUD AUD', isoCode: 'AUD' },
  { value: '21', label: 'CDN$ CAD', isoCode: 'CAD' },
  { value: '14', label: 'CHF CHF', isoCode: 'CHF' },
  { value: '5', label: 'DKK DKK', isoCode: 'DKK' },
  { value: '38', label: '€ EUR', isoCode: 'EUR' },
  { value: '7', label: '£ GBP', isoCode: 'GBP' },
  { value: '23', label: 'HK$ HKD', isoCode: 'HKD' },
  { value: '2', label: '¥ JPY', isoCode: 'JPY' },
  { value: '26', label: '₩ KRW', isoCode: 'KRW' },
  { value: '1', label: 'zł PLN', isoCode: 'PLN' },
  { value: '13', label: 'SEK SEK', isoCode: 'SEK' },
  { value: '31', label: 'S$ SGD', isoCode: 'SGD' },
  { value: '37', label: '$ USD', isoCode: 'USD' },
] as const

/** US dollars. */
export const currencyDefault = '37'
