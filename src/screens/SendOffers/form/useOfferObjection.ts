import { useWatch } from 'react-hook-form'
import { ValidationError } from 'yup'
import { validateOfferFormValues } from '../engine/offerFormValuesSchema'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'

/** Why the form's values can be neither saved nor sent. Unlike the form's own verdict, it never lags behind a key. */
export function useOfferObjection(): string | undefined {
  const marketplaceId = useSendOffersState(sendOfferSelectors.activeMarketplace)
  const values = useWatch()
  try {
    validateOfferFormValues(marketplaceId, values)
    return undefined
  } catch (error) {
    if (error instanceof ValidationError) return error.message
    throw error
  }
}
