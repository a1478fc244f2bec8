/*
 * Renders the size field behind a flag, and adds the size type field once there is a category and
 * the sizes store holds scales.
 */
import { useFormContext } from 'react-hook-form'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { FormField } from '#/forms/FormField'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { SIZE_PATHS } from '#/forms/size/sizePaths'
import { useSizesState } from '#/forms/size/sizesStore'

/** The rows of the general size, whose choices depend on the category. */
export function SizeSection() {
  // The hooks all run before the flag's early return, so their order stays the same on every
  // render.
  const { setError } = useFormContext()
  const hasCategory = Boolean(useCategoryValue(SIZE_PATHS.category)?.id)
  const hasScales = Boolean(useSizesState().sizes?.scales?.length)
  if (!useIsFlagEnabled('SIZE_FIELD_MOBILE')) return null

  // Without a category, a press on the size field sets this error on it. With one, onPress is
  // undefined.
  const askForCategory = () =>
    setError(SIZE_PATHS.option, { type: 'deps', message: 'Category selection is required' })

  return (
    <>
      <FormField
        type="size"
        order={150}
        label="Size"
        name={SIZE_PATHS.option}
        onPress={hasCategory ? undefined : askForCategory}
      />
      {hasCategory && hasScales && (
        <FormField type="size" order={151} label="Size Type" name={SIZE_PATHS.scale} />
      )}
    </>
  )
}
