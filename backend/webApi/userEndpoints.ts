/*
 * Serves the seller's search key, deletes the account, and remembers whether the seller has seen
 * an explainer.
 */
import { getSearchKey } from './searchKeys'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const EXPLAINER_PATH = '/api/rest/v1/user/mq_educational_modal_seen'

export const userEndpoints: EndpointGroup = (api, backend) => {
  const explainerSeen = backend.records<boolean>('mqEducationalModalSeen')

  api.get('/api/rest/v1/user/service-keys', (c) =>
    c.json({ data: { elasticsearch: { userRoleApiKey: getSearchKey(backend, c.var.seller) } } }),
  )

  api.delete('/api/rest/v1/user', (c) => {
    const { seller, documents } = c.var
    const profile = `users/${seller.uid}`
    documents.transaction(() => {
      // `readBelow` is used for what lies under the profile; the profile document itself is
      // deleted separately afterwards.
      for (const { path } of documents.store.readBelow(profile)) documents.delete(path)
      documents.delete(profile)
      backend.accounts.delete(seller.uid)
    })
    return c.body(null, 204)
  })

  // A seller who has never set the flag has no record, which reads as `false`.
  api.get(EXPLAINER_PATH, (c) => c.json({ is_seen: explainerSeen.get(c.var.seller.uid) ?? false }))

  api.put(EXPLAINER_PATH, async (c) => {
    const { value } = await c.req.json<Record<string, unknown>>()
    // The type given to `json` is not checked at run time, so a string such as "false" could
    // arrive here.
    if (typeof value !== 'boolean') throw new WebApiError(400, 'The value must be true or false.')
    explainerSeen.set(c.var.seller.uid, value)
    return c.json({})
  })
}
