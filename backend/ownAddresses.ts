import { LOCAL_HOST, ports } from '#/core/settings/localAddress'

export const APP_ORIGINS = [LOCAL_HOST, 'localhost'].map((host) => `http://${host}:${ports.app}`)

const LOOPBACK = /^(?:127\.0\.0\.1|(?:[a-z\d_-]+\.)*localhost):(\d+)$/i

/** A loopback name with one of this back end's ports. Nobody else's server can answer under it. */
function isOwnHost(host: string): boolean {
  return Object.values(ports).includes(Number(LOOPBACK.exec(host)?.[1]))
}

/**
 * Every page that the developer has open can send requests to loopback. Its own origin gives it away, or,
 * where it has pointed its own name at loopback, that name. The tools send no origin; nor does a phone, but for
 * the web app's bare host in a place search.
 */
export function isFromStranger({ headers }: Request): boolean {
  const origin = headers.get('origin')
  const isOwnOrigin = origin === null || isOwnHost(URL.parse(origin)?.host || origin)
  return !isOwnOrigin || !isOwnHost(headers.get('host') ?? '')
}
