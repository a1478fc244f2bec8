/*
 * Keeps the properties in a closure instead of React state, one set for each mounted provider. One
 * hook hands out the writer and the other the reader; the reader should be called at the moment of
 * use, since nothing announces a change.
 */
import { createContext, type PropsWithChildren, use, useState } from 'react'
import type { EventProperties } from './createAnalyticsClient'

interface GlobalProperties {
  /** A name registered without a value is deleted. */
  register(properties: EventProperties): void
  get(): EventProperties
}

/**
 * Outside a provider, registering does nothing and reading gives an empty object.
 */
const GlobalPropertiesContext = createContext<GlobalProperties>({ register() {}, get: () => ({}) })

function createGlobalProperties(): GlobalProperties {
  let current: EventProperties = {}
  return {
    register(properties) {
      // Merging comes before filtering, so an undefined value removes an earlier one: `{a: 1, b:
      // 2}` with `{a: undefined}` leaves `{b: 2}`. A null is kept.
      const entries = Object.entries({ ...current, ...properties })
      current = Object.fromEntries(entries.filter(([, value]) => value !== undefined))
    },
    get: () => current,
  }
}

/** Holds the properties that go with every tracked event. Changing them draws nothing anew. */
export function GlobalPropertiesProvider({ children }: PropsWithChildren) {
  const [properties] = useState(createGlobalProperties)
  return <GlobalPropertiesContext value={properties}>{children}</GlobalPropertiesContext>
}

export function useRegisterGlobalProperties() {
  return use(GlobalPropertiesContext).register
}

export function useGetGlobalProperties() {
  return use(GlobalPropertiesContext).get
}
