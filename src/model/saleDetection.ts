import { minute } from '#/core/dates/timeUnits'
import type { InventorySearchDocument } from './search/InventorySearchDocument'

export const SD_MARKETPLACES = [
  'ebay',
  'poshmark',
  'mercari',
  'depop',
  'shopify',
  'vinted',
  'whatnot',
  'sellwild',
] as const

/** By marketplace. `dateEnabled` is the time of the last change, in milliseconds. */
export type SaleDetectionSwitches = Record<string, { enabled: boolean; dateEnabled?: number } | undefined>

export const saleDetectionSortingOptions = ['EVENT_DATE_NEWEST', 'EVENT_DATE_OLDEST'] as const

export type DetectedSalesOrder = (typeof saleDetectionSortingOptions)[number]

export interface DetectedSaleHit {
  item: InventorySearchDocument
  /** The item's record of this sale has `eventId` as its `event_id`. */
  sale: { eventId: string; marketplace: string }
}

export interface DetectedSalesPage {
  hits: DetectedSaleHit[]
  /** Pages count from 1. */
  pagination: { currentPage: number; totalPages: number; totalHits: number; pageSize: number }
}

export interface LastSync {
  timestamp: number | string | null
  /** The marketplaces that the web API serves are watched without a pause. */
  onlyApiEnabled: boolean
}

/** What the browser extension on a seller's computer reports of itself. */
export interface DevicePresence {
  deviceId: string
  version: string | null
  lastPresenceEventDate: number | string
}

/** A computer counts as running for so long after its last report. */
export const DEVICE_ACTIVE_MS = 20 * minute
