import { useEffect, useEffectEvent, useState } from 'react'

/** The value, once it has rested for `delay` ms. A new record of the same content is no change. */
export function useDebounce<Value>(value: Value, delay = 100): Value {
  const [settled, setSettled] = useState(() => value)

  const settleLater = useEffectEvent((next: Value) =>
    setTimeout(() => {
      if (JSON.stringify(next) !== JSON.stringify(settled)) setSettled(() => next)
    }, delay),
  )

  useEffect(() => {
    const timer = settleLater(value)
    return () => clearTimeout(timer)
  }, [value])

  return settled
}
