/*
 * Looks up the package sizes for the listing's present category, price and brand, and tells
 * whether the seller's stored choice is the custom one. The form's values are read through hooks,
 * so an edit leads to a new lookup. The result carries the lookup's own state along with the names
 * under which the form stores the size and the domestic shipping price.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { fromOptions } from '#/forms/fields/dropdown/storedChoice'
import { specificsPath } from '#/forms/specifics/getFieldNamerForMarketplace'
import { keyedPath } from '#/forms/values/keyedPath'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { fetchPackageSizes } from '#/marketplaces/adapters/vinted/fetchPackageSizes'
import type { VintedExtras } from '#/marketplaces/adapters/vinted/getUser'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'
import { marketplacePath } from '#/model/fieldPaths'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import { specificName } from './specificName'

const { getOverrideName } = marketplacePath.vinted

/**
 * It throws again, so the lookup still sees a failure, now with the message for package sizes. The
 * return type `never` keeps the type of the caught promise to the sizes alone.
 */
function explain(error: unknown): never {
  throw handleException(error, errorMessagesDict.vinted.getPackageSizes)
}

/** The package sizes that Vinted offers for the listing as it is now. None without an account or a category. */
export function usePackageSize() {
  const session = useLiveSession<VintedExtras>('vinted')
  const categoryId = useCategoryValue(getOverrideName('categoryV2'))?.id ?? ''
  const price = asText(useFieldValue(getOverrideName('price')))
  // Not the value of the row "Brand", which may be a name.
  const brand = asText(
    useFieldValue(keyedPath(specificsPath('vinted'), categorySpecificKey(categoryId, 'brand'))),
  )

  const goods = { categoryId, price, brand }
  // Without a session or a category there is no function to run, and `sizes` falls back to an
  // empty list.
  const { answer: sizes = [], ...lookup } = useLookup(
    session && categoryId ? () => fetchPackageSizes(session, goods).catch(explain) : undefined,
    [session, goods],
  )

  // The name contains the category: for category 12 it is `12_packageSizeId` among the specifics.
  // A choice made for one category is therefore not read for another.
  const fieldName = specificName(categoryId, 'packageSizeId')
  // The stored value is matched against the sizes on offer. A stored 5 counts as custom if size 5
  // is labelled "CUSTOM"; with no sizes loaded it does not.
  const chosen = fromOptions(useFieldValue(fieldName), sizes)
  return {
    ...lookup,
    sizes,
    fieldName,
    domesticFieldName: specificName(categoryId, 'domesticShippingPrice'),
    isCustomSelected: chosen?.label.toLowerCase() === 'custom',
  }
}
