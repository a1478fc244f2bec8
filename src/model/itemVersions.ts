/** The schema version of a new item, to which older ones are migrated when they load. */
export const CURRENT_ITEM_VERSION = 10

/** From this version on, an item's Vinted listing lives under `listings`, not `externalListings`. */
export const VINTED_PATCHED_ITEM_VERSION = 9
