/*
 * Asks Vestiaire whether the price suits the draft's page, brand and currency, and puts its
 * objection on the price field. The price is debounced before it enters the question, and the
 * look-up runs when session and question are complete. The form uses the returned flag to lock the
 * rows meanwhile.
 */
import { useFormContext } from 'react-hook-form'
import { useDebounce } from '#/core/hooks/useDebounce'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { vcBrandName } from '#/forms/overrides/vestiaireCopies'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useObjection } from '#/forms/values/useObjection'
import { validatePrice } from '#/marketplaces/adapters/vestiaire/formLookUps'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'
import { marketplacePath } from '#/model/fieldPaths'
import { currencies } from '#/model/initial/currencies'

export const PRICE = marketplacePath.vestiaire.getOverrideName('price')
export const CURRENCY = marketplacePath.vestiaire.getMarketplaceSpecificName('currency')

export type PricedDraft = { draftId: string; page?: string | null }

/** Puts what Vestiaire has against the price on its field. Gives whether it is being asked. */
export function usePriceValidation(draft?: PricedDraft): boolean {
  const { getValues } = useFormContext()
  const session = useLiveSession('vestiaire')
  const typed = asText(useFieldValue(PRICE))
  const price = useDebounce(typed)
  const currency = asText(useFieldValue(CURRENCY))

  // Stays falsy until draft, price and currency are present. The brand is read without being
  // watched, so changing it alone does not prompt a new check. A draft without a page sends 0.
  const question = draft?.draftId &&
    price &&
    currency && {
      id_page: draft.page ?? 0,
      id_brand: asText(getValues(vcBrandName)),
      id_preduct: draft.draftId,
      pvp: price,
      specificCurrency: currencies.find(({ value }) => value === currency)?.isoCode ?? '',
    }
  // The answer belongs to the debounced price. With "1200" typed and "120" still debounced, the
  // two differ and no objection is shown for the old amount.
  const { answer, failure, isLoading } = useLookup(
    session && question ? () => validatePrice(session, question) : undefined,
    question,
  )

  // A check that failed says nothing against the price, and Vestiaire judges it again with the listing.
  useObjection(PRICE, typed === price ? (answer ?? failure) : undefined, failure ? 'deps' : 'validate')
  return isLoading
}
