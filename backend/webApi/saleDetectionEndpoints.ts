/*
 * Hands out the seller's waiting sale events in pages, dismisses them all at once, and reads and
 * changes the detection's switches. The events come from a SaleEvents made for each request, the
 * switches and the time of the last run from the seller's setup.
 */
import { mapValues } from 'es-toolkit/object'
import { boolean, lazy, number, object, string } from 'yup'
import { isAPIMarketplace } from '#/model/marketplaces/marketplaces'
import {
  type DetectedSalesPage,
  type LastSync,
  type SaleDetectionSwitches,
  saleDetectionSortingOptions,
} from '#/model/saleDetection'
import { recordOrEmpty } from '#/model/storedValues'
import { changeSetup, setupOf } from '../detection/DetectionSetup'
import { SaleEvents } from '../detection/SaleEvents'
import { toSearchDocument } from '../search/toSearchDocument'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const BASE_PATH = '/api/rest/v1/sale_detection'
const SETTINGS_PATH = '/api/user/settings'
const MAX_EVENTS_TO_FETCH = 10

const saleDetectionRowsRequestSchema = object({
  sortBy: string().oneOf(saleDetectionSortingOptions).required('sortBy param is required'),
  page: number().integer().min(1, 'Page must be greater than 0').required('page param is required'),
})

const switchSchema = object({ enabled: boolean().required(), dateEnabled: number() }).required()

/**
 * The schema is built from the request itself: each name that it gives gets a switchSchema, so the
 * names are free but their values are checked.
 */
const settingsRequest = object({
  saleDetection: lazy((given) => object(mapValues(recordOrEmpty(given), () => switchSchema))),
})

/** The detected sales that wait for the seller, and the switches of the detection. */
export const saleDetectionEndpoints: EndpointGroup = (api, backend) => {
  api.post(`${BASE_PATH}/fetch_page`, async (c) => {
    const { sortBy, page } = saleDetectionRowsRequestSchema.validateSync(await c.req.json())
    const waiting = new SaleEvents(backend, c.var.seller).waiting()
    // Reversing gives the newest first only as long as waiting() returns the oldest first.
    if (sortBy === 'EVENT_DATE_NEWEST') waiting.reverse()

    const pageSize = MAX_EVENTS_TO_FETCH
    // Pages count from 1: page 2 takes the events at 10 to 19, and 25 events make 3 pages. A page
    // past the end has no hits, and with nothing waiting there are 0 pages.
    const result: DetectedSalesPage = {
      hits: waiting
        .slice((page - 1) * pageSize, page * pageSize)
        .map(({ event, item }) => ({ item: toSearchDocument(event.itemID, item), sale: event })),
      pagination: {
        currentPage: page,
        totalPages: Math.ceil(waiting.length / pageSize),
        totalHits: waiting.length,
        pageSize,
      },
    }
    return c.json({ result })
  })

  api.post(`${BASE_PATH}/dismiss_all`, (c) => {
    const events = new SaleEvents(backend, c.var.seller)
    // The waiting events are listed once, before the first state changes.
    for (const { event } of events.waiting()) events.setState(event.eventId, 'DISMISSED')
    return c.json({})
  })

  api.get(`${BASE_PATH}/last_sync`, (c) => {
    const { switches = {}, lastRun = null } = setupOf(backend, c.var.seller)
    const enabled = Object.keys(switches).filter((id) => switches[id]?.enabled)
    // The length is checked because every() is true for an empty list, which would make a seller
    // with nothing switched on count as one with API marketplaces only.
    const onlyApiEnabled = enabled.length > 0 && enabled.every(isAPIMarketplace)
    // With API marketplaces only, a missing run is no error, and the answer carries a null
    // timestamp.
    if (!lastRun && !onlyApiEnabled) throw new WebApiError(404, 'Sale detection has not run yet.')
    return c.json({ timestamp: lastRun, onlyApiEnabled } satisfies LastSync)
  })

  api.get(SETTINGS_PATH, (c) => c.json({ saleDetection: setupOf(backend, c.var.seller).switches }))

  api.put(SETTINGS_PATH, async (c) => {
    const settings = settingsRequest.validateSync(await c.req.json())
    const { switches } = setupOf(backend, c.var.seller)
    // Switches that the request leaves out stay as they are. One that it names is replaced whole,
    // so a dateEnabled that is not sent again is lost.
    changeSetup(backend, c.var.seller, {
      switches: { ...switches, ...(settings.saleDetection as SaleDetectionSwitches) },
    })
    return c.json(settings)
  })
}
