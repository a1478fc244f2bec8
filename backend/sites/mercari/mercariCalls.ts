/*
 * Serves the site's calls over HTTP: the session's tokens, one address for the GraphQL operations,
 * a notice about addresses, and likes as notifications. A client gets its csrf and access tokens
 * from `/v1/initialize` and must send both back with each operation. An error thrown by a check or
 * by an operation passes through `GraphQLError.from` and leaves as an answer with null data.
 */
import { isEqual } from 'es-toolkit'
import { type Context, Hono } from 'hono'
import { lookUp } from '#/model/lookUp'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import type { Backend } from '../../Backend'
import { renderNotice } from '../../pages/renderPage'
import { randomId } from '../../randomId'
import { pageOf } from '../frame/pageOf'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { sessionSecret } from '../frame/sessionSecret'
import { GraphQLError, persistedQuery } from './graphQL'
import { MERCARI_OPERATIONS } from './mercariOperations'
import { readGraphQLRequest } from './readGraphQLRequest'

const ABOUT_ADDRESSES = 'Every account here has the same two addresses, unless its name holds “noaddress”.'

export const mercariCalls: SiteCalls = (backend) =>
  new Hono<SiteEnv>()
    .onError((error) => GraphQLError.from(error).toResponse())
    .get('/v1/initialize', (c) => c.json(describeSession(c.var.session)))
    .on(['GET', 'POST'], '/v1/api', async (c) => c.json({ data: await runOperation(backend, c) }))
    .get('/mypage/deliver_address', (c) => c.html(renderNotice(c.var.site, 'Addresses', ABOUT_ADDRESSES)))
    .get('/v1/notifications', (c) => {
      const { session } = c.var
      // Only the session is asked for here, not the two tokens, and the refusal is a plain 401
      // instead of a GraphQL error.
      if (!session) return c.json({ message: 'Unauthorized' }, 401)
      const { entries, next } = pageOf(backend.siteListings.likesOf(session.account), c.req.query('cursor'))
      const notifications = entries.map(({ listing, at }) => ({
        type: 'like',
        itemId: listing.id,
        createdAt: at,
        photoUrl: new URL(listing.photos[0] ?? '', MERCARI.baseUrl).href,
      }))
      return c.json({ notifications, nextCursor: next })
    })

function describeSession(session: SiteSession | undefined) {
  // Without a session the csrf value is made anew for each call and kept nowhere. It opens no
  // operation, since `runOperation` wants a session first.
  if (!session) return { csrf: randomId(32), accessToken: null, user: null }
  const { id, username, email } = session.account
  return {
    csrf: sessionSecret(session, 'csrf'),
    accessToken: sessionSecret(session, 'access'),
    user: { id: Number(id), name: username, email },
  }
}

/**
 * The order of the checks matters: session and headers, then name and hash, then a switched-on
 * refusal, and last the operation, which checks its own variables. A call turned away early
 * therefore never reaches `takeRefusal`.
 */
async function runOperation(backend: Backend, { req, var: { session, takeRefusal } }: Context<SiteEnv>) {
  const { operationName = '', variables, extensions } = await readGraphQLRequest(req)
  // A GET is held to the same headers as a POST, the origin included.
  const isAuthorised =
    session &&
    req.header('origin') === MERCARI.baseUrl &&
    req.header('x-csrf-token') === sessionSecret(session, 'csrf') &&
    req.header('authorization') === `Bearer ${sessionSecret(session, 'access')}`
  if (!isAuthorised) throw new GraphQLError('Unauthorized')

  const operation = lookUp(MERCARI_OPERATIONS, operationName)
  // The extensions must equal the expected object exactly, so an extra key fails just as a wrong
  // hash does. For `createListing` the hash is `local-createListing`.
  if (!operation || !isEqual({ extensions }, persistedQuery(operationName)))
    throw new GraphQLError('PersistedQueryNotFound')

  const isUpload = operationName === MERCARI.operations.uploadTempListingPhotos
  const refusal = takeRefusal(isUpload ? 'refusedPhoto' : 'validationError')
  if (refusal) throw GraphQLError.switchedOn(refusal.detail)
  return operation({ backend, account: session.account, variables })
}
