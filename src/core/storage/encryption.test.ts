/**
 * Runs the key handling against an in-memory key chain that outlives module reloads, as a real one
 * outlives restarts.
 */
const mockKeyChain = new Map<string, string>()

jest.mock('expo-crypto', () => ({ getRandomBytes: require('node:crypto').randomBytes }))
jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockKeyChain.get(name) ?? null,
  setItem: (name: string, value: string) => mockKeyChain.set(name, value),
}))

function encryptionAtStart() {
  // The module remembers its key in a variable; only a fresh copy has to read the key chain again.
  jest.resetModules()
  return jest.requireActual<typeof import('./encryption')>('./encryption').getEncryption()
}

test('an installation keeps its key over a restart, and no other has it', () => {
  const first = encryptionAtStart()
  // The storage library refuses a key of more than 32 bytes.
  expect(first).toEqual({ encryptionKey: expect.stringMatching(/^[\w-]{32}$/), encryptionType: 'AES-256' })
  expect(encryptionAtStart()).toEqual(first)

  // An empty key chain stands for another installation.
  mockKeyChain.clear()
  expect(encryptionAtStart()).not.toEqual(first)
})
