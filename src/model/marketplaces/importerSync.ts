const MINUTE = 60_000
const HOUR = 60 * MINUTE

/** The marketplaces' own sync versions count from this one. */
export const globalSyncVersion = 3

export const SYNC_MINIMUM_INTERVAL = 20_000
export const AUTO_SYNC_DELAY_IN_MINUTES = 15
export const AUTO_SYNC_DELAY = AUTO_SYNC_DELAY_IN_MINUTES * MINUTE
export const AUTO_SYNC_DELAY_IN_HOURS = 4
export const CLEAR_SYNC_DELAY_IN_HOURS = 72
export const CLEAR_SYNC_DELAY = CLEAR_SYNC_DELAY_IN_HOURS * HOUR
export const CLEAR_SYNC_FORCE_TIME_IN_HOURS = 168
export const CLEAR_SYNC_FORCE_TIME = CLEAR_SYNC_FORCE_TIME_IN_HOURS * HOUR
export const DEFAULT_SYNC_INVENTORY_LIMIT = 40_000

export const AUTO_SYNC_DELAY_CONFIG = {
  API: { tralixLogin: 7 * 24 * HOUR, marketplaceGranted: HOUR, enterImporterPage: HOUR },
  EXTENSION: {
    tralixLogin: AUTO_SYNC_DELAY,
    marketplaceGranted: AUTO_SYNC_DELAY,
    enterImporterPage: AUTO_SYNC_DELAY,
  },
} as const

/** Whether an import starts over ("clear") or goes on where the last one stopped ("cursor"). */
export function getSyncType(trigger: 'auto' | 'user', lastSync?: number | null): 'clear' | 'cursor' {
  if (!lastSync) return trigger === 'auto' ? 'cursor' : 'clear'
  const keptFor = trigger === 'auto' ? CLEAR_SYNC_FORCE_TIME : CLEAR_SYNC_DELAY
  return Date.now() - lastSync < keptFor ? 'cursor' : 'clear'
}

/** The dates by which an importer can order a marketplace's listings. */
export const DATE_FIELDS = {
  created: { id: 'dateCreated', label: 'Created At' },
  updated: { id: 'dateUpdated', label: 'Updated At' },
  synced: { id: 'dateSynced', label: 'Synced At' },
} as const
