import { SERVICES_URL } from '#/core/settings/buildSettings'

const TIMEOUT_MS = 10_000

/**
 * Posts JSON to an outside service and gives its JSON answer, if it has one. Where no address is set it does
 * nothing. Rejects when the service refuses or cannot be reached.
 */
export async function postToService<Answer = unknown>(
  path: `/${string}`,
  body: unknown,
): Promise<Answer | undefined> {
  if (!SERVICES_URL) return undefined

  const request = new AbortController()
  const timer = setTimeout(() => request.abort(), TIMEOUT_MS)
  try {
    const response = await fetch(SERVICES_URL + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal: request.signal,
    })
    if (!response.ok) throw new Error(`The service at ${path} answered ${response.status}`)
    const answer = await response.text()
    return answer ? JSON.parse(answer) : undefined
  } finally {
    clearTimeout(timer)
  }
}
