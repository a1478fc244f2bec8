const PAGE_DATA = /<script\s[^>]*?\bid=["']?__NEXT_DATA__\b[^>]*>(.*?)<\/script>/s

/** The JSON text from which a page that was made with Next.js draws itself; the empty text for any other page. */
export const pageDataOf = (page: string): string => PAGE_DATA.exec(page)?.[1] ?? ''
