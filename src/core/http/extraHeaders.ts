const extraHeaders: Record<string, string> = {}

/** Sends a header with every later request to the back end; without a value, no longer. */
export function registerExtraHeader(name: string, value?: string | null) {
  if (value === undefined || value === null) delete extraHeaders[name]
  else extraHeaders[name] = value
}

export const getExtraHeaders = (): Readonly<Record<string, string>> => extraHeaders
