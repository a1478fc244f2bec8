import type { OutsideService } from '#/core/settings/outsideServices'

const TIME_LIMIT_MS = 10_000

/** Plain `fetch`: an outside service must never get the seller's token, and no failure here may be logged. */
export async function postToService({ address, key }: OutsideService, body: string): Promise<Response> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), TIME_LIMIT_MS)
  try {
    return await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...(key && { 'X-Api-Key': key }) },
      body,
      signal: controller.signal,
    })
  } finally {
    clearTimeout(timer)
  }
}
