import { basePort } from './basePort'
import { type LocalService, localPorts } from './localPorts'

export const LOCAL_HOST = '127.0.0.1'

export const ports = localPorts(basePort)

/** Where the local back end answers for a service: the default of every address setting. */
export function localAddress(service: LocalService): string {
  return `http://${LOCAL_HOST}:${ports[service]}`
}

/** The origin of a marketplace's local site. Cookies ignore ports, so each has a host name of its own. */
export function localSiteOrigin(site: string): string {
  return `http://${site}.localhost:${ports.sites}`
}
