import { createFormStore } from '#/forms/values/createFormStore'
import type { FieldProps } from './IsolatedField'

/** By name, the entry with which each editor was last opened. Entries hold functions, which a route must not. */
export const useOpenedFields = createFormStore<Record<string, FieldProps>>({})
