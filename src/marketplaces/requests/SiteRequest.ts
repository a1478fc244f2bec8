export type Bytes = Uint8Array<ArrayBuffer>

/** One request to a marketplace's site. Header names are in lower case. */
export type SiteRequest = {
  url: string
  method: string
  headers: Record<string, string>
  body?: string | Bytes
  signal?: AbortSignal
}

export type SiteResponse = {
  status: number
  statusText: string
  /** Names in lower case; the values of a repeated header are joined with commas. */
  headers: Record<string, string>
  body: Bytes
}

/** Sends exactly the given headers, no cookies of the platform's own, and follows no redirect. */
export type Transport = (request: SiteRequest) => Promise<SiteResponse>
