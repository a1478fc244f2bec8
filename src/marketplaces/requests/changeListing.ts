import type { AxiosRequestConfig } from 'axios'
import { TralixError } from '#/core/errors/TralixError'
import { encodeMultipart } from '#/marketplaces/files/encodeMultipart'
import type { MultipartPart } from '#/marketplaces/files/FileTransfer'
import { isGatewayFailure, MarketplaceNoAnswerError } from './orNoAnswer'
import { type Refusal, refusalOf } from './refusals'
import { TralixWebRequestError } from './TralixWebRequestError'

export type ListingRequest = Omit<
  AxiosRequestConfig,
  'maxRedirects' | 'onlyToNextPage' | 'validateStatus'
> & {
  /** A multipart form, in place of `data`. */
  parts?: MultipartPart[]
}

type Reading<Result> = {
  /** What a 2xx body proves to be done; nothing, or false, where it proves nothing. It is asked first. */
  result(body: unknown): Result | undefined | false
  /** The error for an answer by which the marketplace plainly says no. A 2xx comes with the status 200. */
  refusal?(answer: Refusal): Error | undefined
  /** The outcome stands on the page to which the site redirects. */
  readsNextPage?: boolean
}

/**
 * Sends the request that creates or takes down a listing, once. It ends in one of three ways:
 * - done: the adapter has read its result;
 * - refused: the adapter's error, or a 4xx as any request throws it. Only then may a request be made again;
 * - open: `MarketplaceNoAnswerError`, for everything else.
 */
export async function changeListing<Result>(
  send: (config: AxiosRequestConfig) => Promise<unknown>,
  request: ListingRequest,
  { result, refusal, readsNextPage = false }: Reading<Result>,
): Promise<Result> {
  const redirects = readsNextPage ? { onlyToNextPage: true } : { maxRedirects: 0 }
  const config = { ...(await withEncodedParts(request)), ...redirects }
  const data = await send(config).catch((error: unknown) => {
    throw asRefusal(error, refusal) ?? new MarketplaceNoAnswerError(error)
  })

  const done = orOpen(() => result(data))
  if (done !== undefined && done !== false) return done
  throw orOpen(() => refusal?.({ status: 200, data })) ?? new MarketplaceNoAnswerError()
}

async function withEncodedParts({ parts, ...request }: ListingRequest): Promise<AxiosRequestConfig> {
  if (!parts) return request
  const { contentType, bytes } = await encodeMultipart(parts)
  return { ...request, data: bytes, headers: { ...request.headers, 'content-type': contentType } }
}

function asRefusal(error: unknown, refusal: Reading<unknown>['refusal']): unknown {
  // The adapter's own request function has recognised it already.
  if (error instanceof TralixError) return error
  const answer = refusalOf(error)
  // What the next page says of itself says nothing of the request before it.
  const isOfNextPage = error instanceof TralixWebRequestError && error.request?.isRedirected
  if (!answer || isGatewayFailure(answer.status) || isOfNextPage) return undefined
  return orOpen(() => refusal?.(answer)) ?? (answer.status >= 400 && answer.status < 500 ? error : undefined)
}

/** An answer that breaks its reader is an unreadable one. */
function orOpen<Value>(read: () => Value): Value {
  try {
    return read()
  } catch (error) {
    throw error instanceof TralixError ? error : new MarketplaceNoAnswerError(error)
  }
}
