import { string } from 'yup'
import { handleException } from '#/core/errors/handleException'
import { createBrandService } from '#/marketplaces/brands/createBrandService'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { searchBrandService } from '#/marketplaces/shared/searchBrandService'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { handleRequestErrors } from './handleRequestErrors'
import type { VintedWriter } from './vintedWriter'
import { readBrands } from './wire/answers'
import { type BrandDetails, getNumber } from './wire/listingBody'

/** Vinted's own entry for goods without a brand. */
const NO_BRAND: BrandDetails = { brand: null, brandId: 1 }

const requiredBrand = string().required().label('Brand')

/** `brand` is a value of our catalogue or a name. `categorySpecifics` are the fields that the category requires. */
export async function getBrandDetails(
  context: MarketplaceHandlerContext,
  writer: VintedWriter,
  { brand, categorySpecifics }: { brand?: string; categorySpecifics?: CategorySpecificsV1 },
): Promise<BrandDetails> {
  if (!categorySpecifics?.brand) return NO_BRAND
  const search = requiredBrand.validateSync(brand)
  const [known] = await searchBrandService(context, {
    marketplaceID: 'vinted',
    search,
    matchValue: true,
    onDemand: true,
  })
  return known
    ? { brand: known.label, brandId: getNumber(known.value) }
    : getBrandByKeyword(context, writer, search)
}

/** Asks Vinted itself, and passes what it learns on to our catalogue. */
async function getBrandByKeyword(
  context: MarketplaceHandlerContext,
  { send, urls }: VintedWriter,
  name: string,
): Promise<BrandDetails> {
  const url = `${urls.apiUrl}/brands?keyword=${encodeURIComponent(name)}&all_brands=true`
  const brands = readBrands(await send({ url }).catch(handleRequestErrors)) ?? unreadable('vinted', 'brands')
  const match = brands.find(({ title }) => title.toLowerCase() === name.toLowerCase())
  if (!match) return { brand: name, brandId: null }

  const data = [{ name: match.title, id: String(match.id) }]
  await createBrandService(context, { marketplaceID: 'vinted', data }).catch((error: unknown) => {
    const { message } = handleException(error)
    context.logger.debug('An error occurred in createBrandService', { message })
  })
  return { brand: match.title, brandId: match.id }
}
