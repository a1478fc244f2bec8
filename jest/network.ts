declare const nodeGlobals: Record<string, unknown>

// Expo's globals are getters, so an assignment would not do.
for (const [name, value] of Object.entries(nodeGlobals)) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true })
}
