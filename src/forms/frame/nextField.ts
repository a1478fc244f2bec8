import { minBy } from 'es-toolkit'
import { createContext, use, useEffect, useEffectEvent } from 'react'
import { useStore } from 'zustand'
import { Logger } from '#/core/context/Logger'
import { createFormStore } from '#/forms/values/createFormStore'
import type { FieldProps } from './IsolatedField'

interface Stop {
  walk: string
  order: number
  name: string
  label: string
  open: () => void
}

/** The rows that can be opened, the latest first. They stay mounted under an open editor. */
const useNextFieldRegistry = createFormStore<{ stops: Stop[] }>({ stops: [] })

/** The general form and all marketplace forms hold one item's values, but each is walked by itself. */
function walkOf(name: string): string {
  const [root, marketplace = ''] = name.split('.')
  if (root === 'listings') return marketplace
  return root === 'markAsSold' ? root : 'general'
}

/** Around any number of rows whose orders start at this one: they all come before the form's next order. */
export const FirstOrderContext = createContext<number | undefined>(undefined)

export function usePlaceOnWalk(order: number | undefined) {
  const first = use(FirstOrderContext)
  return order === undefined || first === undefined ? order : first + (order - first) / 1000
}

/** Puts a row on its form's walk for as long as it is drawn and can be opened. */
export function useNextFieldRegister(field: FieldProps, open: () => void) {
  const { name, label = '', order } = field
  const isLocked = field.readonly || field.disabled
  const registry = useNextFieldRegistry()
  const openLatest = useEffectEvent(open)

  useEffect(() => {
    if (order === undefined || isLocked) return
    const stop = { walk: walkOf(name), order, name, label, open: () => openLatest() }
    const { stops } = registry.getState()
    const rival = stops.find((other) => other.walk === stop.walk && other.order === order)
    if (rival && rival.name !== name) {
      Logger().extend('useNextField').debug('Duplicated field order', { order, prev: rival.name, next: name })
    }
    registry.setState({ stops: [stop, ...stops] })
    return () => registry.setState((state) => ({ stops: state.stops.filter((other) => other !== stop) }))
  }, [registry, name, label, order, isLocked])
}

export function useNextField(order: number | undefined, name: string): Stop | undefined {
  const walk = walkOf(name)
  return useStore(useNextFieldRegistry(), ({ stops }) =>
    minBy(
      stops.filter((stop) => stop.walk === walk && order !== undefined && stop.order > order),
      (stop) => stop.order,
    ),
  )
}
