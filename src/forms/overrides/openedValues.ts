import { createFormStore } from '#/forms/values/createFormStore'
import type { GeneralDetails } from '#/model/item/GeneralDetails'

/**
 * The general values with which the form was opened. The copies stand for them until they begin to follow, which
 * on a busy phone is after the seller's first changes.
 */
export const useOpenedValues = createFormStore<{ generalDetails?: GeneralDetails }>({})
