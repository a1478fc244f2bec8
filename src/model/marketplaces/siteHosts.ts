/** An origin without its scheme. */
export const hostOf = (origin: string) => origin.replace(/^https?:\/\//, '')

export const hostNameOf = (origin: string) => hostOf(origin).replace(/:\d+$/, '')

/** The domain of a marketplace's main site, which its other hosts share. */
export const domainOf = (origin: string) => hostNameOf(origin).replace(/^www\./, '')
