export const MINIMUM_SIZE_WARNING = 800
export const TIME_BETWEEN_FILL_INPUT = 800
export const TIME_TO_WAIT = 500
export const EBAY_TMP_DATA_COPY_AND_PASTE = 'tralixEbayTmp'
export const MAX_LENGTH_PUSH_NOTIFICATION_ITEM_TITLE = 25

/** Sunday first. */
export const WEEK_DAY_LABELS = ['S', 'M', 'T', 'W', 'T', 'F', 'S'] as const
