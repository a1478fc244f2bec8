import { fetch } from 'expo/fetch'
import type { Transport } from './SiteRequest'

// The phone's other HTTP clients follow redirects by themselves and would carry the cookies along.
export const transport: Transport = async ({ url, ...request }) => {
  const response = await fetch(url, { ...request, redirect: 'manual', credentials: 'omit' })
  const headers: Record<string, string> = {}
  response.headers.forEach((_, name) => {
    headers[name.toLowerCase()] = response.headers.get(name) ?? ''
  })
  const { status, statusText } = response
  return { status, statusText, headers, body: new Uint8Array(await response.arrayBuffer()) }
}
