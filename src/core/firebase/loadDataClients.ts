import * as dataClients from './dataClients'

/**
 * Makes the clients of documents and functions available. It has always ended before a seller is signed in,
 * so only code that runs earlier has to wait for it. A phone has them in its bundle.
 */
export async function loadDataClients(): Promise<void> {}

export function getDataClients(): typeof dataClients {
  return dataClients
}
