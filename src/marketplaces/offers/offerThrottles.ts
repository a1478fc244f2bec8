/** The pace of the look-ups that a page of liked items makes for each item. */
export const mercariEnrichThrottle = { delay: 250, concurrency: 2 } as const

/** The pace of the requests that send offers. */
export const mercariSendOffersThrottle = { concurrency: 3, delay: 200 } as const
