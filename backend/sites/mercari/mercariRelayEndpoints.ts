import { mapValues } from 'es-toolkit'
import { mixed, object, string } from 'yup'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import type { EndpointGroup } from '../../webApi/WebApi'
import { WebApiError } from '../../webApi/WebApiError'
import { requestSite, type SiteCall } from '../requestSite'

const RELAY = '/api/marketplaces/mercari'

const relayedRequest = object({
  url: string().oneOf([MERCARI.apiUrl], 'The relay serves Mercari’s API alone.').required(),
  headers: mixed<Record<string, string>>().required(),
  params: mixed<Record<string, unknown>>(),
  data: mixed(),
})

/** Asks Mercari for an app whose own request met a guard page. Nothing of the session is kept. */
export const mercariRelayEndpoints: EndpointGroup = (api) => {
  api.post(`${RELAY}/get`, async (c) => {
    const { url, headers, params = {} } = relayedRequest.validateSync(await c.req.json())
    const texts = mapValues(params, (value) => (typeof value === 'string' ? value : JSON.stringify(value)))
    return askMercari({ method: 'GET', url: `${url}?${new URLSearchParams(texts)}`, headers })
  })

  api.post(`${RELAY}/post`, async (c) => {
    const { url, headers, data } = relayedRequest.validateSync(await c.req.json())
    return askMercari({ method: 'POST', url, headers, body: JSON.stringify(data) })
  })

  api.get(`${RELAY}/notifications`, (c) => {
    const query = new URLSearchParams({ cursor: c.req.query('cursor') ?? '' })
    const headers = { cookie: c.req.header('X-Mercari-Cookie') ?? '' }
    return askMercari({ method: 'GET', url: `${MERCARI.baseUrl}/v1/notifications?${query}`, headers })
  })
}

/** Mercari's own status and body, so that the app reads a refusal as it would read a direct one. */
async function askMercari(call: SiteCall): Promise<Response> {
  const { status, headers, body } = await requestSite(call).catch(() => {
    throw new WebApiError(502, 'Mercari did not answer.')
  })
  return new Response(body, { status, headers: { 'content-type': headers['content-type'] ?? 'text/plain' } })
}
