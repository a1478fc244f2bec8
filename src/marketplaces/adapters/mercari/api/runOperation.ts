import { APIClient } from '#/core/context/APIClient'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { getMarketplaceConfigService } from '#/marketplaces/shared/marketplaceConfig'
import type { Operation } from '../wire/graphQL'
import type { MercariCaller } from './MercariCaller'
import { type GraphQLRequest, type RequestOptions, sendMercariRequest } from './sendMercariRequest'

/** By operation name: what a request needs beside its variables, such as the hash of its query. */
export function getMercariConfig({ apiClient = APIClient(), logger }: MercariCaller) {
  return getMarketplaceConfigService<Record<string, object | undefined>>({ apiClient, logger }, 'mercari')
}

export async function toGraphQLRequest<Input>(
  caller: MercariCaller,
  { name, variables }: Operation<Input, unknown>,
  input: Input,
): Promise<GraphQLRequest> {
  return { operationName: name, variables: variables(input), ...(await getMercariConfig(caller))[name] }
}

/** Gives the answer's `data`, or nothing when that has not the operation's shape. */
export async function runOperation<Input, Data>(
  options: RequestOptions,
  operation: Operation<Input, Data>,
  input: Input,
): Promise<Data | undefined> {
  const { name, method, changesListing, answer } = operation
  const request = await toGraphQLRequest(options, operation, input)
  const send = sendMercariRequest({ fn: name, changesListing, ...options })
  const { data } = await send(method === 'GET' ? { params: request } : { method, data: request })
  return readAnswer(answer, data)
}
