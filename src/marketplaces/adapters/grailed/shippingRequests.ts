/*
 * Loads the choices for the shipping form: the seller's addresses and the label types. Both
 * requests go through ask, and a reader from the wire folder turns each body into options.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { toSessionError } from './explainFailure'
import { grailedRequest } from './grailedRequest'
import { readAddressOptions, readLabelTypeOptions } from './wire/shipping'

const { malformedAddresses, malformedLabelTypes } = errorMessagesDict.grailed

/**
 * No page headers are passed here, unlike in getUser.
 */
const ask = (session: Connection, url: string) => grailedRequest(session)({ url }).catch(toSessionError)

/** The addresses that the account can ship from. */
export async function getAddressesService(session: Connection) {
  // The id becomes part of the address, hence the encoding.
  const url = GRAILED.getAddressURL(encodeURIComponent(session.user.id ?? ''))
  const options = readAddressOptions(await ask(session, url))
  // Undefined means a body of an unexpected shape, which gets a message of its own, apart from
  // session errors.
  if (!options) throw new TralixError(malformedAddresses)
  return options
}

/** The package sizes for which Grailed sells a label. */
export async function getShippingLabelTypesService(session: Connection) {
  const options = readLabelTypeOptions(await ask(session, GRAILED.getShippingLabelTypesURL()))
  if (!options) throw new TralixError(malformedLabelTypes)
  return options
}
