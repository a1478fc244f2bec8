/*
 * Carries out the sale detection requests and turns their outcome into actions on the store, so
 * callers await completion but read results from the state. Failures pass through handleException,
 * and for most requests the result is stored as that request's own error.
 */
import type { AxiosInstance } from 'axios'
import { isHttpError } from '#/core/errors/clientErrors'
import { handleException } from '#/core/errors/handleException'
import type { DetectedSalesOrder, DetectedSalesPage, LastSync } from '#/model/saleDetection'
import type { SaleDetectionActions } from './saleDetectionState'
import { getUserSettings } from './userSettings'

const GET_SALE_DETAILS_ENDPOINT = '/api/rest/v1/sale_detection/fetch_page'
const SALE_DETECTION_DISMISS_ALL_ENDPOINT = '/api/rest/v1/sale_detection/dismiss_all'
const SALE_DETECTION_LAST_SYNC_ENDPOINT = '/api/rest/v1/sale_detection/last_sync'

/** Many screens ask for a page, each with a service of its own. Only the last request's answer counts. */
let lastPageRequest = 0

/** No operation rejects. */
export function SaleDetectionAPI({
  actions,
  client,
}: {
  actions: SaleDetectionActions
  client: AxiosInstance
}) {
  async function fetchSales(request: { sortBy: DetectedSalesOrder; page: number }): Promise<void> {
    // Example: page 1 takes turn 1 and page 2 takes turn 2. If page 1 answers last, 1 no longer
    // equals 2 and its result is dropped. Errors pass the same check, so a late failure cannot
    // replace a newer page.
    const turn = ++lastPageRequest
    try {
      const { data } = await client.post<{ result: DetectedSalesPage }>(GET_SALE_DETAILS_ENDPOINT, request)
      // An answer of another shape ends in the catch below instead of reaching the reducer.
      if (!Array.isArray(data.result?.hits) || !data.result.pagination)
        throw new Error('The answer is no page')
      if (turn === lastPageRequest) actions.setResults(data.result)
    } catch (error) {
      if (turn === lastPageRequest) actions.setError(handleException(error))
    }
  }

  async function getConfig(): Promise<void> {
    actions.setConfigError(null)
    try {
      const { saleDetection } = await getUserSettings(client)
      // A user without stored settings gets an empty object, which leaves every marketplace
      // switched off.
      actions.setSaleDetectionMarketplaces(saleDetection ?? {})
    } catch (error) {
      actions.setConfigError(handleException(error))
    }
  }

  async function getLastSync(): Promise<void> {
    try {
      actions.setLastSync((await client.get<LastSync>(SALE_DETECTION_LAST_SYNC_ENDPOINT)).data)
    } catch (error) {
      // A 404 is taken to mean that no detection has run yet. Storing an empty object tells this
      // apart from "not known", so the header can leave its ellipsis. Other failures keep the last
      // known value.
      const hasNeverRun = isHttpError(error) && error.response?.status === 404
      if (hasNeverRun) actions.setLastSync({})
      else handleException(error)
    }
  }

  /** The rows stay until the caller fetches again. */
  async function dismissAll(): Promise<void> {
    actions.setClearing()
    try {
      await client.post(SALE_DETECTION_DISMISS_ALL_ENDPOINT)
      actions.setCleared()
    } catch (error) {
      actions.setClearingError(handleException(error))
    }
  }

  /** On this device alone: the web API has learnt of it from the sale's details. */
  const dismissSale = (eventId: string) => actions.removeSale(eventId)

  return { fetchSales, getConfig, getLastSync, dismissAll, dismissSale }
}
