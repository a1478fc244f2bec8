import { type Context, createContext, useContext } from 'react'

/** A context, and a hook that reads it and throws `missingMessage` where no provider stands above. */
export function createRequiredContext<Value>(
  missingMessage: string,
): [context: Context<Value | undefined>, useValue: () => Value] {
  const context = createContext<Value | undefined>(undefined)

  function useValue(): Value {
    const value = useContext(context)
    if (value === undefined) throw new Error(missingMessage)
    return value
  }

  return [context, useValue]
}
