/*
 * Loads a marketplace's default offer values into the form when it is opened, and saves the form's
 * values as new defaults. Both paths meet in the store's entry for the marketplace: a finished
 * load or save puts the values there, and later loads take them from there instead of asking the
 * server. Opening another marketplace cancels a running load, whereas a save runs on and checks
 * the store before it touches the form.
 */
import { catchError, defer, EMPTY, filter, finalize, of, Subject, switchMap, tap } from 'rxjs'
import { handleException } from '#/core/errors/handleException'
import type { OfferFormValues } from '#/marketplaces/offers/TralixOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { validateOfferFormValues } from './offerFormValuesSchema'
import type { SendOffersDependencies } from './SendOffersDependencies'

export interface OfferForm {
  /** Replaces all of the form's values, and makes it clean. */
  initializeForm(values: OfferFormValues): void
}

const formDefaultsEvent$ = new Subject<OfferMarketplace>()

export const runGetFormDefaults = (marketplaceId: OfferMarketplace) => formDefaultsEvent$.next(marketplaceId)

const defaultsOf = (marketplaceId: OfferMarketplace) =>
  actions.getState().defaultValues.formValues[marketplaceId]

/** The marketplace that the form holds already is not loaded again, so that the seller's edits stay. */
export function getFormDefaults$(dependencies: SendOffersDependencies, form: OfferForm) {
  // Each subscription has a `last` of its own, so a new subscriber's form is filled even if the
  // marketplace is the same as before.
  return defer(() => {
    let last: OfferMarketplace | undefined
    return formDefaultsEvent$.pipe(
      filter((marketplaceId) => marketplaceId !== last || Boolean(defaultsOf(marketplaceId)?.loadFailed)),
      switchMap((marketplaceId) => {
        // Set before the outcome is known. After a failure it is loadFailed, not this, that lets
        // the same marketplace through the filter again.
        last = marketplaceId
        return loadFormDefaults(dependencies, marketplaceId, form)
      }),
    )
  })
}

function loadFormDefaults(
  { logger, serverClient, countryCode }: SendOffersDependencies,
  marketplaceId: OfferMarketplace,
  { initializeForm }: OfferForm,
) {
  const held = defaultsOf(marketplaceId)?.values
  logger.debug(`Start loading Send Offer defaults for ${marketplaceId}`)
  actions.defaultValues.update(marketplaceId, { isLoading: true, loadFailed: false })
  actions.defaultValues.setErrors('')
  // However the load ends, nothing of the marketplace before stays in the form.
  initializeForm(normalizeFormDefaults(countryCode))

  return defer(() => (held ? of(held) : serverClient.offers.defaults.getDefaults$(marketplaceId))).pipe(
    tap((stored) => {
      const values = normalizeFormDefaults(countryCode, stored)
      actions.defaultValues.update(marketplaceId, { values })
      initializeForm(values)
    }),
    catchError((error) => {
      const errors = handleException(error).message
      logger.debug('Error loading Send Offer defaults', { errors, marketplaceId })
      actions.defaultValues.update(marketplaceId, { loadFailed: true })
      actions.defaultValues.setErrors(errors)
      // An error let through here would end the outer stream, and no later opening would load
      // anything.
      return EMPTY
    }),
    finalize(() => actions.defaultValues.update(marketplaceId, { isLoading: false })),
  )
}

function normalizeFormDefaults(
  countryCode: string,
  stored?: Partial<OfferFormValues> | null,
): OfferFormValues {
  // Stored values win over the two above them, and null spreads to nothing. `||` also replaces an
  // empty price basis: { percentageOff: 25, offerPriceBasedOn: '' } with 'US' becomes 25, 'US' and
  // 'tralixPrice'.
  return {
    percentageOff: '',
    countryCode,
    ...stored,
    offerPriceBasedOn: stored?.offerPriceBasedOn || 'tralixPrice',
  }
}

/** Saves the values as the active marketplace's defaults. A failure goes to the store. */
export async function saveFormDefaults(
  { logger, serverClient }: SendOffersDependencies,
  { formValues, initializeForm }: OfferForm & { formValues: OfferFormValues },
): Promise<void> {
  // Read once, since the seller may open another marketplace while the request runs.
  const marketplaceId = actions.getState().activeMarketplace
  const isStillOpen = () => actions.getState().activeMarketplace === marketplaceId
  // After a reset the store may be another seller's.
  const wasReset = () => !defaultsOf(marketplaceId)?.isSaving
  logger.debug(`Start saving Send Offer defaults for ${marketplaceId}`)
  // The flag is also the mark that wasReset looks for: a reset during the request takes it away.
  actions.defaultValues.update(marketplaceId, { isSaving: true })
  actions.defaultValues.setErrors('')

  try {
    // Inside the try, so that a broken rule reaches the store in the same way as a failed request.
    const values = validateOfferFormValues(marketplaceId, formValues)
    await serverClient.offers.defaults.putDefault({ marketplaceId, values })
    if (wasReset()) return
    actions.defaultValues.update(marketplaceId, { values, loadFailed: false })
    if (isStillOpen()) initializeForm(values)
  } catch (error) {
    const errors = handleException(error).message
    logger.debug('Error Saving Send Offer defaults', { errors, marketplaceId })
    if (!wasReset() && isStillOpen()) actions.defaultValues.setErrors(errors)
  } finally {
    // This runs after the early return too, but writes no values.
    actions.defaultValues.update(marketplaceId, { isSaving: false })
  }
}
