import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Item } from '#/model/item/Item'
import { listingFacebook, listingFacebookOverride } from '#/model/selectors/marketplaceListings'
import { toFacebookCategoryAndSpecifics } from './categories'
import type { FacebookOperationContext } from './FacebookOperationContext'
import type { AttributeDefinition } from './wire/answers'

type Values = Record<string, unknown>

/** The item's brand, condition and category-specific values, as far as its category takes them today. */
export async function getAttributeData(context: FacebookOperationContext, { item }: { item: Item }) {
  const { logger } = context
  const merged = listingFacebookOverride(item)
  logger.debug('Getting latest category and it specifics from Facebook')
  const { category, specifics } = await toFacebookCategoryAndSpecifics(context, {
    categoryToSearch: merged.categoryV2,
  })
  logger.debug('Finished to get category and it specifics from Facebook', {
    facebookCategory: category,
    facebookCategorySpecifics: specifics,
  })

  const byField: Values = merged.brand ? { BRAND: merged.brand } : {}
  for (const [key, value] of Object.entries(listingFacebook(item).categorySpecifics)) {
    byField[key.split('_').at(-1) || key] = value
  }
  const { condition } = inMarketplaceCodes('facebook', merged)
  const attributes = { ...toAttributes(specifics, byField), ...(condition && { condition }) }
  logger.debug('Finished to map category specifics', {
    attribute_data_json: attributes,
    tralixCategorySpecifics: byField,
  })
  return attributes
}

/** Each value goes twice: under its attribute's identifier, and under its name. */
function toAttributes(definitions: AttributeDefinition[], byField: Values) {
  const byName: Values = {}
  for (const [field, value] of Object.entries(byField)) {
    const definition = definitions.find(
      (each) => each.attribute_type === field || each.attribute_name === field,
    )
    if (definition?.attribute_name && value) byName[definition.attribute_name] = value
  }

  const vt_attributes_free_form: Values = {}
  const vt_attributes_normalized: Values = {}
  for (const { attribute_id, attribute_name = '', value_label_inputs } of definitions) {
    const value = byName[attribute_name]
    if (!attribute_id || !value) continue
    const valueId = value_label_inputs?.find((listed) => listed.value === value)?.value_id
    if (valueId) vt_attributes_normalized[attribute_id] = valueId
    else vt_attributes_free_form[attribute_id] = value
  }

  const { Size, ...others } = byName
  return { vt_attributes_free_form, vt_attributes_normalized, ...others, ...(Size ? { size: Size } : {}) }
}
