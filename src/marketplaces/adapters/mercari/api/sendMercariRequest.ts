import type { AxiosRequestConfig } from 'axios'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { CORSWebRequest } from '#/marketplaces/requests/CORSWebRequest'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { redirectsTo } from '#/marketplaces/requests/refusals'
import { lookUp } from '#/model/lookUp'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { mercariSession } from '../mercariSession'
import {
  errorText,
  type GraphQLError,
  hasResult,
  type ListingChange,
  leavesOutcomeOpen,
  type MercariAnswer,
  readGraphQLAnswer,
  serializeParams,
} from '../wire/graphQL'
import type { MercariCaller } from './MercariCaller'
import { forgetTokens } from './mercariUserService'
import { relayRequest, shouldRelay } from './relay'
import { withTokens } from './withTokens'

const messages = errorMessagesDict.mercari

export type RequestOptions = MercariCaller & {
  /** Names the request in the log. */
  fn?: string
  /** For errors that have no message of their own. */
  errorMessage?: string
  skipErrorHandling?: boolean
  changesListing?: ListingChange
}

export type GraphQLRequest = { operationName: string; variables: object }

type RequestConfig = { method?: 'GET' | 'POST'; data?: GraphQLRequest; params?: GraphQLRequest }

/** Errors that no seller can mend. */
const TECHNICAL_ERRORS = {
  PersistedQueryNotFound: messages.persistedQueryNotFound,
  [MERCARI.messageUnableAPi]: messages.unableContactApi,
}

/** Mercari has read the request and refused it. */
export class MercariRefusalError extends TralixError {
  constructor(
    readonly errors: GraphQLError[],
    fallbackMessage: string = messages.unknownError,
  ) {
    const technical = lookUp(TECHNICAL_ERRORS, errorText(errors))
    super(
      technical ?? (errorText(errors) || fallbackMessage),
      technical ? { alertTeam: true } : { allowRetry: true },
    )
  }
}

/** Gives a function that sends one request to Mercari's GraphQL endpoint. */
export function sendMercariRequest(options: RequestOptions) {
  const { sendRequest = CORSWebRequest(), logger, fn, changesListing } = options

  return async ({ method = 'GET', ...content }: RequestConfig): Promise<MercariAnswer> => {
    const answer = await withTokens(sendRequest, async (headers) => {
      const request = { ...content, method, url: MERCARI.apiUrl, headers }
      const direct = { ...request, paramsSerializer: serializeParams }
      return exchange(options, sendRequest, direct).catch((error: unknown) => {
        if (!shouldRelay(options, error)) throw error
        return exchange(options, () => relayRequest(options, request), request)
      })
    })

    const { errors } = answer
    if (errors.length === 0 || options.skipErrorHandling) return answer
    const { operationName, variables } = content.data ?? content.params ?? {}
    const extensions = errors.map((error) => error.extensions)
    logger.warn('Received a Mercari error response', { fn, operationName, variables, extensions })
    // A listing that was made is live, whatever else Mercari complains of.
    if (changesListing === 'publishes' && hasResult(answer)) return answer
    throw new MercariRefusalError(errors, options.errorMessage)
  }
}

async function exchange(
  { changesListing, fn }: RequestOptions,
  send: (config: AxiosRequestConfig) => Promise<unknown>,
  request: AxiosRequestConfig,
): Promise<MercariAnswer> {
  if (!changesListing) return readGraphQLAnswer(await send(request)) ?? unreadable('mercari', fn)

  const answer = await changeListing(send, request, {
    // Errors are an answer too: the caller repeats the request for some of them, and throws the others.
    result(body) {
      const answer = readGraphQLAnswer(body)
      return answer && (hasResult(answer) || answer.errors.length > 0) && answer
    },
    refusal: (answer) =>
      redirectsTo(answer, mercariSession.urls.login)
        ? new MarketplaceUserNotLoggedInError({ marketplace: 'mercari' })
        : undefined,
  })
  if (changesListing === 'publishes' && leavesOutcomeOpen(answer)) {
    // A repeat could list the item twice. The seller's own next try gets fresh tokens.
    forgetTokens()
    throw new MarketplaceNoAnswerError(new Error(MERCARI.messageUnableAPi))
  }
  return answer
}
