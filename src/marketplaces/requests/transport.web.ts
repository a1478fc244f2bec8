import { MARKETPLACE_RELAY_URL } from '#/core/settings/marketplaceRelay'
import type { SiteResponse, Transport } from './SiteRequest'

// A page may not set Cookie, Origin, Referer or User-Agent, so the relay makes the request for it.
export const transport: Transport = async ({ body, signal, ...head }) => {
  const parcel = new FormData()
  parcel.set('head', JSON.stringify(head))
  if (body !== undefined) parcel.set('body', new Blob([body]))

  const relayed = await fetch(MARKETPLACE_RELAY_URL, { method: 'POST', body: parcel, signal })
  if (!relayed.ok) throw new Error(`The relay did not deliver the request: ${await relayed.text()}`)

  // React Native's types have no way to read a form.
  const answer = (await relayed.formData()) as unknown as FormData
  const answerHead: Omit<SiteResponse, 'body'> = JSON.parse(String(answer.get('head')))
  return { ...answerHead, body: new Uint8Array(await new Response(answer.get('body')).arrayBuffer()) }
}
