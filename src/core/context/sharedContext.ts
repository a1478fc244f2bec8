/**
 * What each key resolves to. The module of a resolver adds its own row (`declare module`), so that this one
 * depends on none of the services.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface SharedServices {}

type ServiceName = keyof SharedServices

interface ServiceKey<Name> {
  readonly name: Name
}

export const sharedTypes = {
  Logger: { name: 'Logger' },
  WebRequest: { name: 'WebRequest' },
  APIClient: { name: 'APIClient' },
  ExecPageScript: { name: 'ExecPageScript' },
} as const

const bindings = new Map<ServiceKey<string>, () => unknown>()

function bindValue<Name extends ServiceName>(key: ServiceKey<Name>, value: SharedServices[Name]) {
  bindings.set(key, () => value)
}

/** The factory runs at the first call of the resolver, which keeps its modules out of the start-up. */
function bindFactory<Name extends ServiceName>(key: ServiceKey<Name>, factory: () => SharedServices[Name]) {
  bindings.set(key, () => {
    const value = factory()
    bindValue(key, value)
    return value
  })
}

/** The process-wide services. A later binding of a key replaces the earlier one. */
export const sharedContext = {
  bind: { value: bindValue, factory: bindFactory },

  isBound: (key: ServiceKey<string>) => bindings.has(key),

  resolve<Name extends ServiceName>(key: ServiceKey<Name>) {
    return () => {
      const binding = bindings.get(key)
      if (!binding) throw new Error(`Nothing is bound to ${key.name}`)
      return binding() as SharedServices[Name]
    }
  },
}
