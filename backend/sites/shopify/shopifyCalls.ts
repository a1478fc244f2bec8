/*
 * Answers the Shopify admin's GraphQL calls and its staged photo uploads. A GraphQL call passes
 * checks in turn, for the session, the store, the sending page and the form of the query, before
 * the operation found by its name runs. An upload is compared with the size staged for its key
 * under the same account, and only then handed to `receivePhoto`.
 */
import { type Context, Hono } from 'hono'
import { lookUp } from '#/model/lookUp'
import { bucketError, receivePhoto } from '../frame/receivePhoto'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { sessionSecret } from '../frame/sessionSecret'
import { OPERATIONS, stagedSizesOf } from './operations'
import { storeNameOf, storesOf } from './store'

const GRAPHQL = '/internal/web/graphql/core'

export const shopifyCalls: SiteCalls = (backend) => {
  async function answerOperation(c: Context<SiteEnv>) {
    const { session } = c.var
    if (!session) return c.json({ errors: 'Not logged in' }, 401)
    // A store of another account gets the same 404 as an unknown one.
    if (!storesOf(backend).get(session.account.id, storeNameOf(c)))
      return c.json({ errors: 'Not Found' }, 404)
    const isFromOwnPage =
      c.req.header('x-csrf-token') === sessionSecret(session, 'csrf') &&
      c.req.header('x-shopify-web-force-proxy') === '1'
    if (!isFromOwnPage) return c.json({ errors: 'Invalid CSRF token' }, 403)

    const { operationName, variables, query } = await c.req.json()
    const operation = lookUp(OPERATIONS, operationName ?? 'unnamed')
    // An unnamed query sends `operationName: null` and no `operation` parameter, so null equals
    // null and the lookup takes 'unnamed'. Each variable must be declared in the query's text:
    // `id` needs `$id:` there.
    const isWellFormed =
      (c.req.query('operation') ?? null) === operationName &&
      Object.keys(variables).every((name) => query.includes(`$${name}:`))
    if (!operation || !isWellFormed) return c.json({ errors: [{ message: 'The query is not valid' }] })
    return c.json({ data: operation({ backend, c, session }, variables) })
  }

  /** As a storage bucket does, it reads no field that comes after the file. */
  async function receiveStagedPhoto(c: Context<SiteEnv>) {
    const form = await c.req.parseBody()
    const key = String(form.key)
    const size = stagedSizesOf(backend).get(c.var.session?.account.id ?? '', key)
    // Form keys stand in order of arrival, so a last key other than `file` means that some field
    // came too late.
    const isAsStaged =
      Object.keys(form).at(-1) === 'file' && form.file instanceof Blob && form.file.size === size
    const isKept =
      isAsStaged &&
      !c.var.takeRefusal('refusedPhoto') &&
      (await receivePhoto(backend.siteListings, form.file, key))
    return isKept ? c.body(null, 201) : bucketError()
  }

  return new Hono<SiteEnv>()
    .on('POST', [`/api/shopify/:store${GRAPHQL}`, `/admin${GRAPHQL}`], answerOperation)
    .post('/staged', receiveStagedPhoto)
}
