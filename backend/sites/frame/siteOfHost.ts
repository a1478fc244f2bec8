export interface SiteHost {
  /** What stands before ".localhost": the site's name, or that with an ending, as in "depop-api". */
  name: string
  site: string
  /** What stands before the name: a store with a host of its own. */
  store?: string
}

/** All hosts of a marketplace reach its one site. A store may be called anything, also after a marketplace. */
export function siteOfHost(hostname: string): SiteHost | undefined {
  const [, store, name, site] = /^(?:(.+)\.)?(([a-z]+)[a-z-]*)\.localhost$/.exec(hostname) ?? []
  return name && site ? { name, site, store } : undefined
}
