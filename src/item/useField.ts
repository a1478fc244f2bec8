import { useController } from 'react-hook-form'

/** One field of the enclosing form, by its dotted path. */
export const useField = (name: string) => useController({ name })
