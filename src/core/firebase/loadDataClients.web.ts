import type * as DataClients from './dataClients'

let dataClients: typeof DataClients | undefined

/** In a browser they are a download of their own, which the log-in screen does not wait for. */
export async function loadDataClients(): Promise<void> {
  dataClients ??= await import('./dataClients')
}

export function getDataClients(): typeof DataClients {
  if (!dataClients) throw new Error('The document client is used before `loadDataClients` has ended')
  return dataClients
}
