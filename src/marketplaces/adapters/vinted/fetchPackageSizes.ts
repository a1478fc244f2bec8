import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import { lookUp } from '#/model/lookUp'
import type { VintedExtras } from './getUser'
import { handleRequestErrors } from './handleRequestErrors'
import { vintedWriter } from './vintedWriter'
import { readPackageSizes } from './wire/answers'
import { getNumber } from './wire/listingBody'

export const descriptionDictionary = {
  SMALL: 'Choose this for light T-shirts and small beauty items.',
  MEDIUM: 'Dresses, handbags, and ballet flats will fit into this parcel.',
  LARGE: 'Light coats, trainers, or heavy knitwear? Use a large box.',
  HEAVY_SMALL: 'A good fit for roller skates and small furniture',
  HEAVY_MEDIUM: 'The right size for furniture and foldable pushchairs',
  HEAVY_LARGE: 'For car seats and other heavy items',
  BULKY_SMALL: 'A good fit for kids’ toys or tricycles.',
  BULKY_MEDIUM: 'The right size for high chairs and furniture.',
  CUSTOM: "Set your own shipping price. With this option, you're responsible for successful delivery.",
}

/** As the form holds them; the empty text for what it lacks. */
type Goods = { categoryId: string; price: string; brand: string }

/** The packages in which Vinted lets such goods be sent, as options. */
export async function fetchPackageSizes(
  connection: Connection<VintedExtras>,
  { categoryId, price, brand }: Goods,
) {
  const { send, urls, headers } = await vintedWriter(connection)
  const item_attributes = {
    catalog_id: getNumber(categoryId),
    price: Number(price) > 0 ? { amount: price, currency_code: connection.extras.currencyCode } : undefined,
    brand_id: getNumber(brand) ?? undefined,
  }
  const request = send({
    method: 'POST',
    url: `${urls.apiUrl}/package_sizes`,
    headers,
    data: { item_attributes },
  })
  const sizes = readPackageSizes(await request.catch(handleRequestErrors))
  if (!sizes) throw new Error('Vinted answered without package sizes')
  return sizes.map(({ id, title, code }) => ({
    value: id,
    label: title,
    helper: lookUp(descriptionDictionary, code),
  }))
}
