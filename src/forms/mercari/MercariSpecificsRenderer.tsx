/*
 * Draws one of Mercari's category fields, or nothing while the field names a parent value that is
 * missing from the current Mercari answers.
 */
import { useWatch } from 'react-hook-form'
import {
  CategorySpecificsProperty,
  type SpecificRendererProps,
} from '#/forms/specifics/CategorySpecificsProperty'
import { specificsPath } from '#/forms/specifics/getFieldNamerForMarketplace'
import { isRecord } from '#/model/storedValues'

/** Some of Mercari's fields apply only once another field has a certain value. */
export function MercariSpecificsRenderer(props: SpecificRendererProps) {
  const parentValue = props.details.rules?.parentValueID
  const applies = useWatch({
    name: specificsPath('mercari'),
    // The parent is matched by value alone, whichever answer holds it. Without a parent value the
    // field applies.
    compute: (answers: unknown) =>
      !parentValue || (isRecord(answers) && Object.values(answers).includes(parentValue)),
  })
  return applies ? <CategorySpecificsProperty {...props} /> : null
}
