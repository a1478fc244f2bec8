/*
 * Sends operations to Facebook, with separate paths for reading and changing. A query becomes a
 * payload, passes through a guard if its name has one, and goes to sendFbReq for the attempts and
 * the checks. A mutation first obtains the page's session details, which may be retried, and then
 * submits its form through changeListing. Keeping the paths apart matters because repeating a
 * mutation could create a second listing.
 */
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { getMarketplaceConfig } from '#/marketplaces/shared/marketplaceConfig'
import { assertNotRefused } from './checkAnswer'
import { createGetRootComponentEditLimit, type FacebookConfig } from './editLimit'
import type { FacebookOperationContext } from './FacebookOperationContext'
import { graphQlRequest, initializeFacebookServiceDeps, postQuery } from './facebookRequest'
import { getRootComponentCreateCache } from './responseCache'
import { asLoggedOut, type FacebookRequest, inSellersWords, sendFbReq, withAttempts } from './sendFbReq'
import { errorsOf, readCategories } from './wire/answers'
import { type Inputs, type Operation, type Payload, toPayload } from './wire/queries'

type Mutation = 'createStoryMutation' | 'delistQueryMutation'

/**
 * Excluding the mutations keeps them out of query by type, and so out of its repeated attempts.
 */
type Query = Exclude<Operation, Mutation>

type Send = FacebookRequest['sendRequest']

/** What stands between some queries and Facebook. */
const GUARDS: Partial<Record<Query, (send: Send, payload: Payload) => Send | Promise<Send>>> = {
  // The cache is consulted when the request is sent, not when it is prepared. A hit returns
  // without calling Facebook.
  getRootComponentCreate: (send, payload) => async () => {
    const cached = getRootComponentCreateCache.getCachedGraphQlRes(payload)
    if (cached) return cached

    const answer = await send()
    const { categories, legacy } = readCategories(answer)
    // A passing failure, once stored, would block every listing until it expires.
    if (categories?.length && legacy && errorsOf(answer).length === 0) {
      getRootComponentCreateCache.setCachedGraphQlRes(payload, answer)
    }
    return answer
  },
  // The limit's settings are loaded while the query is being prepared, so the wrapped function
  // needs no further lookup when it is sent.
  getRootComponentEdit: async (send) =>
    createGetRootComponentEditLimit(await getMarketplaceConfig<FacebookConfig>('facebook')).wrap(send),
}

/** Asks Facebook, in up to three attempts, and gives the checked answer. */
export async function query<Name extends Query>(
  context: FacebookOperationContext,
  name: Name,
  input: Inputs[Name],
) {
  return sendFbReq(await prepareQuery(context, name, input))
}

export async function prepareQuery<Name extends Query>(
  context: FacebookOperationContext,
  name: Name,
  input: Inputs[Name],
): Promise<FacebookRequest> {
  // Only the payload changes with the flag; the guard and the logger still go by the name that the
  // caller gave.
  const isPaginated = name === 'getSellingFastContent' && context.flags?.FACEBOOK_SYNC_V2
  const payload = toPayload<Query>(context, isPaginated ? 'getSellingFastContentPaginated' : name, input)
  const send = () => postQuery(context.session, payload)
  // A query without a guard is sent directly. Nothing has left for Facebook's query endpoint at
  // this point, as the caller decides when to run sendRequest.
  return { sendRequest: (await GUARDS[name]?.(send, payload)) ?? send, logger: context.logger.extend(name) }
}

/** Creates or deletes a listing. Only the page with the token is asked for again; the form leaves once. */
export async function mutate<Name extends Mutation, Result>(
  context: FacebookOperationContext,
  name: Name,
  input: Inputs[Name],
  reading: {
    result(answer: unknown): Result | undefined | false
    refusal?(answer: unknown): Error | undefined
  },
): Promise<Result> {
  const logger = context.logger.extend(name)
  // Only this preparation stands inside the attempts, because fetching the page again changes
  // nothing on Facebook.
  const { sendRequest, rootRequestBody } = await withAttempts(logger, () =>
    initializeFacebookServiceDeps(context.session),
  )

  function refusal(answer: Refusal) {
    // Any status but 200 is handed to asLoggedOut, and its body is not examined here.
    if (answer.status !== 200) return asLoggedOut(answer, logger)
    // A status of 200 can still carry a refusal in its body. The general ones throw here, before
    // the operation's own reading of a refusal is asked.
    assertNotRefused(answer.data, logger)
    return reading.refusal?.(answer.data)
  }

  const request = graphQlRequest(toPayload(context, name, input), rootRequestBody)
  // Errors from sending, from the checks and from the reading all pass through one translation, so
  // the caller gets them in the seller's words.
  return changeListing(sendRequest, request, { result: reading.result, refusal }).catch((error: unknown) => {
    throw inSellersWords(error, logger)
  })
}
