import { colors } from '#/components/theme'
import { fieldOf } from '#/core/errors/clientErrors'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { asText } from '#/forms/values/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { CategoryDisplayPathText, PATH_SEPARATOR } from './CategoryDisplayPathText'
import { type CategoryFieldProps, CategorySelectorScreen } from './CategorySelectorScreen'

function CategorySelectorView(field: CategoryFieldProps) {
  // An imported category may lack what the editor needs, and still have its names.
  const displayPath = fieldOf(useFieldValue(field.name), 'displayPath')
  const names = Array.isArray(displayPath) ? displayPath.slice(-2).map(asText) : []

  return (
    <FieldRow field={field} text={names.join(PATH_SEPARATOR)}>
      {names.length > 0 && (
        <CategoryDisplayPathText
          displayPath={names}
          leafColor={colors.tralixBlack}
          numberOfLines={1}
          ellipsizeMode="head"
          testID={`${field.name}-value`}
        />
      )}
    </FieldRow>
  )
}

export const CategorySelector: IsolatedField<CategoryFieldProps> = {
  View: CategorySelectorView,
  Screen: CategorySelectorScreen,
}
