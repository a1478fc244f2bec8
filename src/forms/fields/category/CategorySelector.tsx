/*
 * Shows the stored category as a form row, and pairs that row with the search screen as one kind
 * of field. The row only reads: it takes the raw value from the form and shows the last two names
 * of its path. Changing the value is left to the screen.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { fieldOf } from '#/core/errors/clientErrors'
import { asText } from '#/core/text/asText'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { PATH_SEPARATOR } from './CategoryDisplayPathText'
import { type CategoryFieldProps, CategorySelectorScreen } from './CategorySelectorScreen'

/** In a narrow row the parent's name is cut first: the leaf's tells more. */
const PARENT_GIVES_WAY = 100_000

function CategorySelectorView(field: CategoryFieldProps) {
  // An imported category may lack what the editor needs, and still have its names.
  const displayPath = fieldOf(useFieldValue(field.name), 'displayPath')
  // A path of "Women", "Shoes", "Boots" leaves "Shoes" and "Boots". Anything but an array leaves
  // no names, and an entry that is neither text nor a finite number becomes an empty string.
  const names = Array.isArray(displayPath) ? displayPath.slice(-2).map(asText) : []

  // The names are passed twice: joined as `text`, and as separate elements, so that parent,
  // separator and leaf can each shrink differently. The separator never shrinks, and is left out
  // when there is just one name.
  return (
    <FieldRow field={field} text={names.join(PATH_SEPARATOR)}>
      {names.length > 0 && (
        <Container horizontal flexShrink={1} testID={`${field.name}-value`}>
          {names.length > 1 && (
            <>
              <Txt numberOfLines={1} flexShrink={PARENT_GIVES_WAY} color={colors.blackLightPlus1}>
                {names[0]}
              </Txt>
              <Txt flexShrink={0} color={colors.blackLightPlus1}>
                {PATH_SEPARATOR}
              </Txt>
            </>
          )}
          <Txt bold numberOfLines={1} flexShrink={1}>
            {names.at(-1)}
          </Txt>
        </Container>
      )}
    </FieldRow>
  )
}

export const CategorySelector: IsolatedField<CategoryFieldProps> = {
  View: CategorySelectorView,
  Screen: CategorySelectorScreen,
}
