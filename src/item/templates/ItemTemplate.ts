import type { StoredItem } from '#/model/item/Item'

/** Saved form values from which a seller starts new items. */
export interface ItemTemplate {
  id: string
  name: string
  description?: string
  item: StoredItem
}

/** The web API gives a new template its `id`. */
export type TemplateToSave = Omit<ItemTemplate, 'id'> & { id?: string }
