import { type RefObject, useRef } from 'react'

/** The value of the last render, for a function that outlives the render that made it. */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value)
  latest.current = value
  return latest
}
