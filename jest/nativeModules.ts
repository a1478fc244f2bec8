// Stand-ins for the native modules that `jest-expo` does not bring.

jest.mock('react-native-mmkv', () => {
  const stores = new Map<string, Map<string, unknown>>()
  return {
    createMMKV({ id }: { id: string }) {
      const values = stores.get(id) ?? new Map<string, unknown>()
      stores.set(id, values)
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

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

jest.mock('@preeternal/react-native-cookie-manager', () => {
  const hosts = new Map<string, Record<string, object>>()
  const cookiesOf = (url: string) => hosts.get(new URL(url).hostname) ?? {}
  const manager = {
    get: async (url: string) => cookiesOf(url),
    async set(url: string, cookie: { name: string; expires?: string }) {
      const { [cookie.name]: _replaced, ...others } = cookiesOf(url)
      const hasExpired = Date.parse(cookie.expires ?? '') <= Date.now()
      hosts.set(new URL(url).hostname, hasExpired ? others : { ...others, [cookie.name]: cookie })
    },
    clearAllStores: async () => hosts.clear(),
  }
  return { __esModule: true, default: manager }
})
