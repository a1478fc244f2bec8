export const DEFAULT_BASE_PORT = 9100

/**
 * The ports of the app and of the local back end, all moved by one base port.
 * Browsers allow six connections to a port, so whatever holds requests open has a port to itself.
 */
export function localPorts(base: number) {
  return {
    app: base,
    /** Accounts and callable functions. */
    firebase: base + 1,
    documentsUs: base + 2,
    documentsEu: base + 3,
    webApi: base + 4,
    photos: base + 5,
    /** Every marketplace site, told apart by host name, and the browser's relay to them. */
    sites: base + 6,
    /** Remote logs, product analytics, flags, chat, surveys and the place search. */
    services: base + 7,
    webApp: base + 8,
  }
}

type LocalPorts = ReturnType<typeof localPorts>
export type LocalService = keyof LocalPorts
