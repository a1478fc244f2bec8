import { escapeRegExp } from 'es-toolkit/string'
import { hostNameOf } from '#/model/marketplaces/siteHosts'

/** The text of a regular expression for the host name of an address. */
export const hostPattern = (address: string) => escapeRegExp(hostNameOf(address.split('/', 3).join('/')))

/** The same for the domain that a site's "www" and mobile hosts share. */
export const domainPattern = (origin: string) => escapeRegExp(hostNameOf(origin).replace(/^(www|m)\./, ''))
