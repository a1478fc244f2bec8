/*
 * Turns one group of loaded category fields into rows. The fields are sorted, each gets its form
 * path and its place in the walk between editors, and is drawn by the marketplace's own renderer
 * or by `CategorySpecificsProperty`. On eBay the description of the condition closes the group.
 */
import { sortBy } from 'es-toolkit'
import type { ComponentType } from 'react'
import { RowGroup } from '#/components/layout/RowGroup'
import { FirstOrderContext } from '#/forms/frame/nextField'
import type { CategorySpecificsOptions } from '#/model/taxonomy/categorySpecifics'
import { CategorySpecificsProperty, type SpecificRendererProps } from './CategorySpecificsProperty'
import { ConditionDescription } from './ebay/ConditionDescription'
import { getFieldNamerForMarketplace } from './getFieldNamerForMarketplace'

/**
 * The place at which each group starts. A field takes two places, one for its scale and one for
 * its value: the third required field has 101 + 2 * 2 = 105 for the scale and 106 for the value.
 */
const FIRST_ORDER = { required: 101, optional: 140 }

export interface SpecificsLook extends Pick<SpecificRendererProps, 'marketplaceID' | 'readonly'> {
  /** Draws some fields in the marketplace's own way, and hands the others to `CategorySpecificsProperty`. */
  CustomPropertyRenderer?: ComponentType<SpecificRendererProps>
}

interface Props extends SpecificsLook {
  categoryID: string
  groups: CategorySpecificsOptions
  group: keyof CategorySpecificsOptions
}

/** The rows of one group of fields. */
export function RenderFields({ groups, group, CustomPropertyRenderer, ...listing }: Props) {
  const { marketplaceID, categoryID, readonly } = listing
  const Property = CustomPropertyRenderer ?? CategorySpecificsProperty
  const nameOf = getFieldNamerForMarketplace(marketplaceID)
  // These are the keys of this group alone. `awaitsParent` hides a field only if its parent is
  // among them.
  const specificsList = Object.keys(groups[group])
  // Only the required fields of a trading card have an order. Among equals the condition comes last.
  const fields = sortBy(Object.entries(groups[group]), [
    ([, { order = 0 }]) => (group === 'required' ? order : 0),
    ([key]) => Number(key === 'condition'),
  ])

  // The description of the condition comes after the last field's two places: with three required
  // fields these end at 106, and it gets 101 + 2 * 3 + 1 = 108.
  return (
    <FirstOrderContext value={FIRST_ORDER[group]}>
      <RowGroup>
        {fields.map(([key, details], place) => (
          <Property
            key={key}
            {...listing}
            details={details}
            fieldName={nameOf(categoryID, details)}
            order={FIRST_ORDER[group] + 2 * place}
            helper={details.showHelper ? 'Please write your own' : ''}
            specificsList={specificsList}
          />
        ))}
        {marketplaceID === 'ebay' && (
          <ConditionDescription
            groups={groups}
            group={group}
            order={FIRST_ORDER[group] + 2 * fields.length + 1}
            readonly={readonly}
          />
        )}
      </RowGroup>
    </FirstOrderContext>
  )
}
