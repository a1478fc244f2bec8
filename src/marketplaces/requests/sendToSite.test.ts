import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { NotConnectedError } from '#/marketplaces/errors'
import { assertUrlError } from './assertUrlError'
import { getCookeWebRequest } from './getCookeWebRequest'
import type { SiteResponse } from './SiteRequest'
import { TralixWebRequestError } from './TralixWebRequestError'
import { transport } from './transport'

jest.mock('./transport', () => ({ transport: jest.fn() }))

const { depop, poshmark, grailed } = marketplaceOrigins
const send = jest.mocked(transport)
const sent = () => send.mock.calls.map(([request]) => request)

function answer(status: number, headers: SiteResponse['headers'] = {}, body = '') {
  send.mockResolvedValueOnce({ status, statusText: '', headers, body: new TextEncoder().encode(body) })
}

const request = getCookeWebRequest('session=1', { Authorization: 'Bearer 2', 'x-csrf-token': '3' })

beforeEach(() => send.mockReset())

describe('whom the session is shown to', () => {
  const strangers = [
    ['another marketplace', `${poshmark}/`],
    ['a storage bucket', `${marketplaceOrigins['grailed-media']}/`],
    ['an outside host', 'https://example.com/'],
    ['a host that only begins like the marketplace', `${depop.replace(/:\d+$/, '')}.example.com/`],
    ['a host behind a user name', `${depop}@example.com/`],
    ['another port of the host', `${depop.replace(/:\d+$/, ':1')}/`],
  ]

  it.each(strangers)('not to %s, even when the request is addressed to it', async (_, url) => {
    answer(200)
    await request({ url, headers: { Origin: depop } })
    expect(sent()[0]?.headers).not.toHaveProperty('cookie')
  })

  it.each(strangers)(
    'not to %s after a redirect, nor to the marketplace on the way back',
    async (_, location) => {
      answer(302, { location })
      answer(302, { location: `${depop}/back` })
      answer(200)
      await request({ url: depop })
      const [first, ...later] = sent().map(({ headers }) => headers)
      expect(first).toMatchObject({ cookie: 'session=1', authorization: 'Bearer 2' })
      expect(later).toEqual([{ accept: expect.any(String) }, { accept: expect.any(String) }])
    },
  )

  it("to the marketplace's other host, with the cookies that the redirect has set", async () => {
    const cookies = 'session=4; Expires=Thu, 01 Jan 2099 00:00:00 GMT, notice=a=b; Path=/'
    answer(302, { location: `${marketplaceOrigins['depop-api']}/done`, 'set-cookie': cookies })
    answer(200, {}, '{"id":7}')
    expect(await request({ method: 'POST', url: depop, data: { title: 'Coat' } })).toEqual({ id: 7 })
    expect(sent()[1]).toMatchObject({ method: 'GET', headers: { cookie: 'session=4; notice=a=b' } })
    expect(sent()[1]?.body).toBeUndefined()
  })
})

describe('failures', () => {
  const failureOf = (url: string) => request({ url }).catch((error: unknown) => error)

  it('keep what the marketplace said and nothing of the session', async () => {
    answer(401, { 'set-cookie': 'session=1' }, '{"code":"late"}')
    const failure = await failureOf(depop)
    expect(failure).toBeInstanceOf(TralixWebRequestError)
    expect(failure).toMatchObject({ status: 401, data: { code: 'late' } })
    expect(JSON.stringify(failure)).not.toMatch(/session=1|Bearer|csrf/)
  })

  it("take a 401 of Grailed's API for an expired connection", async () => {
    answer(401)
    expect(await failureOf(`${grailed}/api/users/me`)).toBeInstanceOf(NotConnectedError)
  })

  it('end a circle of redirects', async () => {
    send.mockResolvedValue({
      status: 302,
      statusText: '',
      headers: { location: '/' },
      body: new Uint8Array(),
    })
    expect(await failureOf(depop)).toMatchObject({ status: 302 })
  })

  it('are network errors where no answer came', async () => {
    send.mockRejectedValue(new Error('offline'))
    expect(await failureOf(depop)).toMatchObject({ isAxiosError: true, code: 'ERR_NETWORK' })
  })

  it('end the wait for a site that stays silent', async () => {
    jest.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(AbortSignal.abort())
    send.mockImplementation(
      ({ signal }) => new Promise((_, reject) => signal?.aborted && reject(signal.reason)),
    )
    expect(await failureOf(depop)).toMatchObject({ code: 'ERR_NETWORK' })
  })

  it.each([
    [404, '', true],
    [422, '{"error":{"message":"Listing not found"}}', true],
    [410, '', false],
  ])('of a delisting, %d %s, mean a missing listing: %s', async (status, body, isMissing) => {
    answer(status, {}, body)
    const failure = await failureOf(depop)
    const check = expect(() => assertUrlError(failure))
    ;(isMissing ? check : check.not).toThrow('Please verify the listing URL.')
  })
})
