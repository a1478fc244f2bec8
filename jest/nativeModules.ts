// Stand-ins for the native modules that `jest-expo` does not bring.

jest.mock('react-native-mmkv', () => {
  // Kept by id outside `createMMKV`, so opening a store a second time finds the values of the
  // first.
  const stores = new Map<string, Map<string, unknown>>()
  return {
    createMMKV({ id }: { id: string }) {
      const values = stores.get(id) ?? new Map<string, unknown>()
      stores.set(id, values)
      // A value of another type reads as undefined: after `set('a', true)`, `getString('a')` finds
      // nothing while `getBoolean('a')` gives true.
      const read = (type: string) => (key: string) =>
        typeof values.get(key) === type ? values.get(key) : undefined
      return {
        getString: read('string'),
        getBoolean: read('boolean'),
        getAllKeys: () => [...values.keys()],
        set: (key: string, value: unknown) => void values.set(key, value),
        remove: (key: string) => values.delete(key),
        clearAll: () => values.clear(),
      }
    },
  }
})

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

type MockCookieOptions = { iosCookieStore: string }

jest.mock('@preeternal/react-native-cookie-manager', () => {
  // iOS's two stores, each by host.
  const stores = new Map<string, Map<string, object>>()
  function cookiesOf(url: string, options: MockCookieOptions) {
    // Path and port are left out, so all pages of a host share their cookies, while a subdomain
    // has its own. The same host in the other store is a separate entry.
    const key = `${options.iosCookieStore}/${new URL(url).hostname}`
    const cookies = stores.get(key) ?? new Map<string, object>()
    stores.set(key, cookies)
    return cookies
  }
  const manager = {
    get: async (url: string, options: MockCookieOptions) => Object.fromEntries(cookiesOf(url, options)),
    set: async (url: string, cookie: { name: string }, options: MockCookieOptions) =>
      cookiesOf(url, options).set(cookie.name, cookie),
    clearByName: async (url: string, name: string, options: MockCookieOptions) =>
      cookiesOf(url, options).delete(name),
    clearAllStores: async () => stores.clear(),
  }
  // `__esModule` makes a default import yield `manager` itself and not the object around it.
  return { __esModule: true, default: manager }
})
