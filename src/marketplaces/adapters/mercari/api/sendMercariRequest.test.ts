import type { AxiosRequestConfig } from 'axios'
import { Logger } from '#/core/context/Logger'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { updateLocalToken } from '#/core/session/localSession'
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { MercariHandler } from '../MercariHandler'
import type { ListingChange } from '../wire/graphQL'
import { forgetTokens } from './mercariUserService'
import { sendMercariRequest } from './sendMercariRequest'

const UNAUTHORIZED = { errors: [{ message: 'Unauthorized' }] }

/** A Mercari that issues new tokens at every asking, and notes when each request came and with which. */
function mercariAnswering(answer: object) {
  const start = Date.now()
  const received: [ms: number, authorization: unknown][] = []
  let issued = 0
  const respond = async ({ url, headers }: AxiosRequestConfig) => {
    if (url === MERCARI.initializeMercari) return { csrf: 'c', accessToken: `t${++issued}`, user: { id: 1 } }
    received.push([Date.now() - start, headers?.Authorization])
    return answer
  }
  const sendRequest = Object.assign(respond, { cookies: '_mwus=1' }) as SendRequest
  const send = (changesListing?: ListingChange) =>
    sendMercariRequest({ sendRequest, flags: {}, logger: Logger(), changesListing })({})
  return { send, received }
}

beforeEach(() => {
  jest.useFakeTimers()
  forgetTokens()
})
afterEach(() => jest.useRealTimers())

test('"Unauthorized" is repeated after 5 seconds with fresh tokens, and the third one rejects', async () => {
  const { send, received } = mercariAnswering(UNAUTHORIZED)

  await Promise.all([expect(send()).rejects.toThrow('Unauthorized'), jest.runAllTimersAsync()])

  expect(received).toEqual([
    [0, 'Bearer t1'],
    [5000, 'Bearer t2'],
    [10_000, 'Bearer t3'],
  ])
})

test('a listing that was made is neither repeated nor failed for an error beside it', async () => {
  const data = { createListing: { id: 'm1' } }
  const { send, received } = mercariAnswering({ data, errors: [{ message: 'Unable to contact API' }] })

  expect(await send('publishes')).toMatchObject({ data })
  expect(received).toHaveLength(1)
})

test('a delisting with an error beside its result is no success', async () => {
  const { send } = mercariAnswering({ data: { updateItemStatus: {} }, errors: [{ message: 'In a trade' }] })
  await expect(send('takesDown')).rejects.toThrow('In a trade')
})

test.each([
  ['publishes', 1, MarketplaceNoAnswerError],
  ['takesDown', 3, errorMessagesDict.mercari.unableContactApi],
] as const)(
  'after "Unable to contact API" a request that %s was sent %d times',
  async (change, times, error) => {
    const { send, received } = mercariAnswering({ errors: [{ message: 'Unable to contact API' }] })

    await Promise.all([expect(send(change)).rejects.toThrow(error), jest.runAllTimersAsync()])

    expect(received).toHaveLength(times)
  },
)

test("a gateway's page that names Cloudflare sends no listing again through the relay", async () => {
  const { context } = fakeContext()
  const post = jest.spyOn(context.apiClient, 'post')
  const sendRequest = async ({ url }: AxiosRequestConfig) =>
    url === MERCARI.initializeMercari
      ? { csrf: 'c', user: { id: 1 } }
      : Promise.reject({ response: { status: 524, data: 'Cloudflare: a timeout occurred' } })
  const send = sendMercariRequest({
    ...context,
    sendRequest: Object.assign(sendRequest, { cookies: '_mwus=1' }) as SendRequest,
    flags: { MERCARI_FALLBACK_SERVER: true },
    changesListing: 'publishes',
  })

  await expect(send({ method: 'POST' })).rejects.toThrow(MarketplaceNoAnswerError)
  expect(post).not.toHaveBeenCalled()
})

test.each([
  ['a disconnect', () => MercariHandler(fakeContext().context).disconnect({ cookies: '_mwus=1' })],
  ['a sign-out', () => updateLocalToken('', '', 'us', 'US')],
])('tokens are kept until %s', async (_, end) => {
  updateLocalToken('token', 'u1', 'us', 'US')
  const { send, received } = mercariAnswering({ data: {} })

  await send()
  updateLocalToken('renewed', 'u1', 'us', 'US')
  await send()
  await end()
  await send()

  expect(received.map(([, authorization]) => authorization)).toEqual(['Bearer t1', 'Bearer t1', 'Bearer t2'])
})
