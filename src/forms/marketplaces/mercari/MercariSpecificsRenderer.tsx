/*
 * Draws one category-specific field, or nothing while the answer that it depends on is not given.
 */
import { useWatch } from 'react-hook-form'
import {
  CategorySpecificsProperty,
  type SpecificRendererProps,
} from '#/forms/specifics/CategorySpecificsProperty'
import { specificsPath } from '#/forms/specifics/getFieldNamerForMarketplace'
import { appliesTo } from './dependentFields'

/** Leaves out the fields that do not apply. */
export function MercariSpecificsRenderer(props: SpecificRendererProps) {
  const applies = useWatch({
    name: specificsPath('mercari'),
    // Reduces the watched answers to a boolean, so typing in another field redraws this one only
    // when the result flips.
    compute: (answers: unknown) => appliesTo(props.details, props.categoryID, answers),
  })
  return applies ? <CategorySpecificsProperty {...props} /> : null
}
