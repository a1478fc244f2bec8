/**
 * Sets the limits on labels. The alert text is built from two of them, 500 per seller and 20 per
 * item, so it follows the numbers.
 */
export const MAX_LABELS_ALLOWED_PER_USER = 500
export const MAX_LABELS_ALLOWED_PER_ITEM = 20
export const MAX_CHARS_PER_LABEL = 20

/** How many labels the inventory's search counts items for. */
export const MAX_LABELS_TO_SHOW_IN_INVENTORY = 500

export const LABEL_SELECTOR = {
  noLabelsAlert: `Use labels to better categorize and filter the items in your inventory. You can create up to ${MAX_LABELS_ALLOWED_PER_USER} unique labels and assign up to ${MAX_LABELS_ALLOWED_PER_ITEM} labels per item.`,
}
