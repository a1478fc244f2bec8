import { number, object } from 'yup'
import { pageDataOf } from '#/marketplaces/requests/pageDataOf'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

// What the adapter reads of Vestiaire's pages. Their scripts are never run.

/** The path of the account page's own script. For a visitor who is logged out, another script comes first. */
export function readAccountModule(page: string): string | undefined {
  const [, path, name] = /"(\/static\/(.+?)\.js)/.exec(page) ?? []
  return name?.includes('js_module_moncompte') ? path : undefined
}

/** What the account's script sends with every call of the first API. */
export function readApiOptions(script: string): Record<string, string> | undefined {
  const pairs = /VDC\.API=.*options:\{(.+?)\}/
    .exec(script)?.[1]
    ?.split(',')
    .map((piece) => piece.split(':'))
  if (!pairs?.every(({ length }) => length > 1)) return undefined
  return Object.fromEntries(pairs.map(([name, value = '']) => [name, value.replaceAll("'", '')]))
}

export function readLocale(page: string) {
  const scripts = page.match(/<script\b.*?<\/script>/gis)
  const script = scripts?.find((each) => each.includes('VDC_Locale_Region')) ?? ''
  const read = (name: string) => new RegExp(`VDC_Locale_${name} *= *'([^']+)'`).exec(script)?.[1]
  return {
    currency: read('Currency') ?? 'USD',
    language: read('Language_With_Variation') ?? 'en',
    site: read('Region') ?? '6',
  }
}

const amount = number()
  .transform((value: number) => (Number.isNaN(value) ? undefined : value))
  .nullable()

const product = object({
  likeCount: amount,
  pricingBreakdown: object({ sellerPrice: object({ cents: amount }).nullable() }).nullable(),
}).default(undefined)

const pageData = object({ props: object({ pageProps: object({ product }) }) })

/** Nothing when it is not a product's page. */
export function readProduct(page: string) {
  const found = readAnswer(pageData, pageDataOf(page))?.props.pageProps.product
  const cents = found?.pricingBreakdown?.sellerPrice?.cents
  return found && { likes: found.likeCount, price: cents ? cents / 100 : undefined }
}
