/*
 * Builds the requests for the popup sheet that tell how an action on a marketplace stands: not
 * connected, in progress, answered with messages or failed. The functions only return a view's
 * name with its props, and showing it is left to the caller. A caught failure is first turned into
 * a list of texts and then into the same view that plain error texts get.
 */
import { uniq } from 'es-toolkit'
import { ValidationError } from 'yup'
import type { PopupRequest } from '#/components/Popup/PopupViewProps'
import { handleException } from '#/core/errors/handleException'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { ActionPlace } from './listingActions'

/** Puts the marketplace's logo into the sheet's header; for "general", the app's own. */
export const about = (marketplaceID: string) => ({ marketplaceID, showLogo: true })

export const getNotConnectedMessage = (marketplaceName: string, verb: string) =>
  `You need to be connected to ${marketplaceName} in order to ${verb} this item`

export function notConnectedPopup(marketplaceID: string, verb: string): PopupRequest {
  const messageIfNotConnected = getNotConnectedMessage(marketplaceNames(marketplaceID), verb)
  return { view: 'notConnected', props: { ...about(marketplaceID), messageIfNotConnected } }
}

export function progressPopup(
  marketplaceID: string,
  view: 'listing' | 'delisting',
  description: string | undefined,
  place: ActionPlace,
): PopupRequest {
  const action = view === 'listing' ? 'Listing' : 'Delisting'
  return {
    view,
    props: { ...about(marketplaceID), action, description, showInventoryButton: place === 'overview' },
  }
}

export function attemptMessagesPopup(marketplaceID: string, all: ListingAttemptMessage[]): PopupRequest {
  // Errors push out the other messages. Of three messages with one error, only that one is shown;
  // without an error, all three are.
  const errors = all.filter(({ type }) => type === 'error')
  return { view: 'attemptMsgs', props: { ...about(marketplaceID), messages: errors.length ? errors : all } }
}

export function errorsPopup(marketplaceID: string, messages: string[]): PopupRequest {
  // The same text may be reported more than once, and is listed once.
  const errors = uniq(messages).map((message) => ({ message }))
  return { view: 'formErrors', props: { ...about(marketplaceID), errors } }
}

/**
 * A validation error carries a text for each failed rule, and all of them are kept. Anything else
 * goes through handleException and yields one text.
 */
export const failureMessages = (failure: unknown) =>
  ValidationError.isError(failure) ? failure.errors : [handleException(failure).message]

/** For a sheet that tells of several marketplaces. */
export function withMarketplaceName(marketplaceID: string, problem: string): string {
  const name = marketplaceNames(marketplaceID)
  // A text that already begins with the name is left alone. For the name "eBay", "Too low" becomes
  // "eBay: Too low", while "eBay is busy" stays as it is.
  return problem.startsWith(name) ? problem : `${name}: ${problem}`
}

export function failurePopup(marketplaceID: string, failure: unknown): PopupRequest {
  return errorsPopup(marketplaceID, failureMessages(failure))
}
