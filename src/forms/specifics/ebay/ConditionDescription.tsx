/*
 * Draws the text row in which a seller describes the condition of an item on eBay. `RenderFields`
 * mounts it once for each group it draws, and the component itself decides from the groups and the
 * chosen condition whether this is the group to show it in.
 */
import { asText } from '#/core/text/asText'
import { TextField } from '#/forms/fields/text/TextField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { marketplacePath } from '#/model/fieldPaths'
import { MAX_CONDITION_DESCRIPTION_LENGTH } from '#/model/marketplaces/constants/ebay'
import type { CategorySpecificsOptions } from '#/model/taxonomy/categorySpecifics'
import { conditionMap } from '#/model/taxonomy/conditions/conditionMap'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.ebay

const NEW = conditionMap.t_newWithTagsBox.ebay

interface Props {
  groups: CategorySpecificsOptions
  /** The group that it follows. */
  group: keyof CategorySpecificsOptions
  order: number
  readonly?: boolean
}

/** Follows the condition of anything not new. In a category without conditions it is an optional field. */
export function ConditionDescription({ groups, group, ...field }: Props) {
  // The condition field of eBay is stored at this same path, so a new choice there shows or hides
  // the row at once.
  const condition = asText(useFieldValue(getOverrideName('condition')))
  const categorySupportsConditionField = 'condition' in groups.required || 'condition' in groups.optional
  // With the condition among the required fields, a used item gets the row in that group and not
  // in the optional one. An empty condition hides it, as nothing is chosen yet.
  const shouldShowConditionField = categorySupportsConditionField
    ? 'condition' in groups[group] && condition !== '' && condition !== NEW
    : group === 'optional'

  return (
    shouldShowConditionField && (
      <TextField.View
        type="text"
        name={getMarketplaceSpecificName('conditionDescription')}
        label="Condition Description"
        multiline
        maxLength={MAX_CONDITION_DESCRIPTION_LENGTH}
        {...field}
      />
    )
  )
}
