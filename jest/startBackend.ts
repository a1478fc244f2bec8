import { BackendProcess } from '../backend/BackendProcess'
import { testBasePort } from '../e2e/support/testBasePort'

declare global {
  var integrationBackend: BackendProcess | undefined
}

export default async function startBackend() {
  const basePort = testBasePort(0)
  globalThis.integrationBackend = new BackendProcess({ basePort })
  await globalThis.integrationBackend.start()
  // The workers inherit it, and with it the app's settings point at this back end.
  process.env.TRALIX_PORT = String(basePort)
}
