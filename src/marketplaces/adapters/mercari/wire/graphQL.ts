import { array, mixed, object, type Schema, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { isRecord } from '#/model/storedValues'

export type GraphQLError = { message?: string | null; extensions?: unknown }

export type MercariAnswer = { data?: unknown; errors: GraphQLError[] }

export type ListingChange = 'publishes' | 'takesDown'

/** One GraphQL operation. Its query text is not ours: it comes from the Mercari configuration, by name. */
export type Operation<Input, Data> = {
  name: string
  method: 'GET' | 'POST'
  /** It publishes or takes down a listing, so a lost answer leaves the outcome unknown. */
  changesListing?: ListingChange
  variables(input: Input): object
  /** The shape of the answer's `data`. */
  answer: Schema<Data>
}

export const defineOperation = <Input, Data>(operation: Operation<Input, Data>) => operation

const graphQLAnswer = object({
  data: mixed().nullable(),
  errors: array(object({ message: string().nullable(), extensions: mixed().nullable() })).nullable(),
})

export function readGraphQLAnswer(body: unknown): MercariAnswer | undefined {
  const { data, errors } = readAnswer(graphQLAnswer, body) ?? {}
  return isRecord(data) || errors?.length ? { data, errors: errors ?? [] } : undefined
}

/** Errors may stand beside a result, and then Mercari has acted. */
export const hasResult = ({ data }: MercariAnswer) => isRecord(data) && Object.values(data).some(Boolean)

export const errorText = (errors: GraphQLError[]) => errors.flatMap(({ message }) => message || []).join(' ')

export const wantsFreshTokens = ({ errors }: MercariAnswer) =>
  errors.some(({ message }) => message === 'Unauthorized' || message === MERCARI.messageUnableAPi)

/** Said of stale tokens, but also when Mercari's front has lost the service that may have done the work. */
export const leavesOutcomeOpen = (answer: MercariAnswer) =>
  !hasResult(answer) &&
  !requestedUserAction(answer) &&
  answer.errors.some(({ message }) => message === MERCARI.messageUnableAPi)

const USER_ACTIONS = [
  ['email', /email/i],
  ['sms', /sms|phone/i],
  ['address', /address/i],
] as const

/** What Mercari wants the seller to add to the account before it goes on, if anything. */
export function requestedUserAction({ errors }: MercariAnswer) {
  const unable = errors.filter(({ message }) => message === MERCARI.messageUnableAPi)
  const extensions = JSON.stringify(unable.map((error) => error.extensions))
  return USER_ACTIONS.find(([, pattern]) => pattern.test(extensions))?.[0]
}

export function serializeParams(params: object): string {
  const encode = (value: unknown) =>
    encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : String(value))
  return Object.entries(params)
    .flatMap(([key, value]) => (value === undefined ? [] : `${encode(key)}=${encode(value)}`))
    .join('&')
}
