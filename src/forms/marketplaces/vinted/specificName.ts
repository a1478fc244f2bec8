import { getFieldNamerForMarketplace } from '#/forms/specifics/getFieldNamerForMarketplace'

/** The path of a value that is kept with the category's fields, though the category does not name it. */
export const specificName = (categoryId: string, id: string) =>
  getFieldNamerForMarketplace('vinted')(categoryId, { id })
