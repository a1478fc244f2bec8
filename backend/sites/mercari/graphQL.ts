import { ValidationError } from 'yup'
import type { Backend } from '../../Backend'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteListing } from '../frame/SiteListings'

interface OperationCall {
  backend: Backend
  account: SiteAccount
  /** As they were sent: each operation checks its own. */
  variables: unknown
}

/** Gives the answer's `data`. */
export type MercariOperation = (call: OperationCall) => object | Promise<object>

/** Thrown by an operation, it becomes the answer's error. */
export class GraphQLError extends Error {
  constructor(
    message: string,
    readonly extensions: object = {},
  ) {
    super(message)
  }

  static from(error: unknown): GraphQLError {
    if (error instanceof GraphQLError) return error
    if (ValidationError.isError(error)) return new GraphQLError(error.message, { code: 'BAD_USER_INPUT' })
    console.error(error)
    return new GraphQLError('Internal server error')
  }

  /** The `detail` of a refusal is the error's message, and after a "|" the reason in its extensions. */
  static switchedOn(detail = 'Mercari cannot accept this at the moment.'): GraphQLError {
    const [message = '', reason] = detail.split('|')
    return new GraphQLError(message, { reason })
  }

  toResponse(): Response {
    return Response.json({ data: null, errors: [{ message: this.message, extensions: this.extensions }] })
  }
}

/** What a request must carry to name its query: the operation's entry in the Mercari configuration. */
export const persistedQuery = (operationName: string) => ({
  extensions: { persistedQuery: { version: 1, sha256Hash: `local-${operationName}` } },
})

export function ownItem({ backend, account }: OperationCall, id: string): SiteListing {
  const item = backend.siteListings.find('mercari', id)
  if (item?.seller !== account.username) throw new GraphQLError('The item does not exist')
  if (item.status !== 'live') throw new GraphQLError('The item is no longer on sale')
  return item
}
