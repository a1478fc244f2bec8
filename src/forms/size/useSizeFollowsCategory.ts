import { useEffect } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { clearFieldError, useWriteField } from '#/forms/values/writeField'
import { SIZE_PATHS } from './sizePaths'

/** A size holds for the category in which it was chosen: another category clears it. */
export function useSizeFollowsCategory(categoryId: string | undefined) {
  const { control, getValues, getFieldState, clearErrors } = useFormContext()
  const write = useWriteField()

  useEffect(() => {
    if (!categoryId) return
    // "Category selection is required" is true no longer.
    clearFieldError({ getFieldState, clearErrors }, SIZE_PATHS.option)

    // An imported size does not name its category. It is the one with which the item was stored.
    const ownerId =
      getValues(SIZE_PATHS.categoryId) || get(defaultValuesOf(control), `${SIZE_PATHS.category}.id`)
    if (ownerId === categoryId) return

    write(SIZE_PATHS.categoryId, categoryId)
    if (!ownerId) return
    write(SIZE_PATHS.option, null)
    write(SIZE_PATHS.scale, null)
  }, [categoryId, control, getValues, getFieldState, clearErrors, write])
}
