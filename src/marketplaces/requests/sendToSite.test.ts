/*
 * Drives the request functions down through `sendToSite` with the transport mocked, so that the
 * tests see both what would leave the device and what reaches the caller. A test queues its
 * answers, one for each hop and in the order of the hops, makes a request, and then reads the hops
 * back from the mock. That mock is shared by the tests and has to be reset between them.
 */
import { inspect } from 'node:util'
import { redact } from '#/core/logging/redact'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { grailedRequest } from '#/marketplaces/adapters/grailed/grailedRequest'
import { NotConnectedError } from '#/marketplaces/errors'
import { assertUrlError } from './assertUrlError'
import { changeListing } from './changeListing'
import { getCookeWebRequest } from './getCookeWebRequest'
import { MarketplaceNoAnswerError } from './orNoAnswer'
import type { SiteRequest, SiteResponse } from './SiteRequest'
import { TralixWebRequestError } from './TralixWebRequestError'
import { transport } from './transport'

jest.mock('./transport', () => ({ transport: jest.fn() }))

const { depop, poshmark, grailed } = marketplaceOrigins
const send = jest.mocked(transport)
const sent = () => send.mock.calls.map(([request]) => request)

/**
 * Queues the answer for one hop. When the queue is empty the mock returns undefined, so a hop that
 * a test did not plan for ends in an error.
 */
function answer(status: number, headers: SiteResponse['headers'] = {}, body = '') {
  send.mockResolvedValueOnce({ status, statusText: '', headers, body: new TextEncoder().encode(body) })
}

/**
 * Each header holds a part of the session under another kind of name, so a filter that knew only
 * cookies would fail the tests below.
 */
const request = getCookeWebRequest('session=1', {
  Authorization: 'Bearer 2',
  'x-csrf-token': '3',
  __session: '4',
})

// A reset also drops unused queued answers and the lasting ones that some tests set; clearing the
// calls alone would leak them into the next test.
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
    // An exact match: `accept` is the default of axios, and nothing else but the origin may be
    // left.
    expect(sent()[0]?.headers).toEqual({ accept: expect.any(String), origin: depop })
  })

  // On leaving, `redirected` keeps only the harmless headers, and the next hop is built from what
  // is left. The way back therefore has no session to restore.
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

  it('nor does a form, which may hold a token, follow a redirect to a stranger', async () => {
    // A 307 keeps the method and the body, so `mayFollow` stops there and the 307 itself becomes
    // the failure. A 302 would have turned the POST into a GET without a body.
    answer(307, { location: 'https://example.com/' })
    await expect(request({ method: 'POST', url: depop, data: 'token=5' })).rejects.toMatchObject({
      status: 307,
    })
    expect(sent()).toHaveLength(1)
  })

  it('nor is it shown to a log', () => {
    const logged = redact({ headers: { __session: 'abc' }, text: '{"__session":"abc"}' })
    expect(JSON.stringify(logged)).not.toContain('abc')
  })

  it("to the marketplace's other host, with the cookies that the redirect has set", async () => {
    // The comma inside the Expires date must not split a cookie, nor the second equals sign cut
    // the value `a=b`. The old `session=1` is replaced, `notice` is added, and the attributes are
    // dropped.
    const cookies = 'session=4; Expires=Thu, 01 Jan 2099 00:00:00 GMT, notice=a=b; Path=/'
    answer(302, { location: `${marketplaceOrigins['depop-api']}/done`, 'set-cookie': cookies })
    answer(200, {}, '{"id":7}')
    expect(await request({ method: 'POST', url: depop, data: { title: 'Coat' } })).toEqual({ id: 7 })
    expect(sent()[1]).toMatchObject({ method: 'GET', headers: { cookie: 'session=4; notice=a=b' } })
    expect(sent()[1]?.body).toBeUndefined()
  })
})

describe('failures', () => {
  const SESSION = /session=1|Bearer|csrf|__session/
  const failureOf = (url: string) => request({ url }).catch((error: unknown) => error)

  it('keep what the marketplace said and nothing of the session', async () => {
    answer(401, { 'set-cookie': 'session=1' }, '{"code":"late"}')
    const failure = await failureOf(depop)
    expect(failure).toBeInstanceOf(TralixWebRequestError)
    expect(failure).toMatchObject({ status: 401, data: { code: 'late' } })
    // By default `inspect` stops after a few levels; the greater depth reaches into the nested
    // config, headers and request.
    expect(inspect(failure, { depth: 8 })).not.toMatch(SESSION)
  })

  it("take a 401 of Grailed's API for an expired connection", async () => {
    answer(401)
    const me = grailedRequest({ cookies: 'session=1' })({ url: `${grailed}/api/users/me` })
    await expect(me).rejects.toThrow(NotConnectedError)
  })

  it('end a circle of redirects', async () => {
    // The location `/` leads back to the same page each time. After ten redirects the loop returns
    // the last 302, which the client then throws as a failure.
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
    const failure = await failureOf(depop)
    expect(failure).toMatchObject({ isAxiosError: true, code: 'ERR_NETWORK' })
    expect(inspect(failure, { depth: 8 })).not.toMatch(SESSION)
  })

  it('end the wait for a site that stays silent', async () => {
    // The request names no timeout, so this call comes from `timeLimit`. The signal is aborted
    // from the start, and the mocked transport rejects at once where it would otherwise stay
    // pending.
    jest.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(AbortSignal.abort())
    send.mockImplementation(
      ({ signal }) => new Promise((_, reject) => signal?.aborted && reject(signal.reason)),
    )
    expect(await failureOf(depop)).toMatchObject({ code: 'ERR_NETWORK' })
  })

  // The 404 counts by its status, the 422 by its message alone, and the 410 has neither.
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

describe('the request that changes a listing', () => {
  type Answer = Parameters<typeof answer>
  const toNextPage: Answer = [302, { location: '/next' }]

  // Folds the three endings of `changeListing` into one word; "refused" stands for an error of the
  // adapter as well as for a 4xx passed on.
  const outcome = (readsNextPage = false) =>
    changeListing(
      request,
      { method: 'POST', url: depop, parts: [{ name: 'title', data: 'Coat' }] },
      {
        // The body `breaks` makes the reader itself throw, which has to end as open and not as a
        // refusal.
        result: (body) => (body === 'breaks' ? JSON.parse(body) : body === 'made') && 'done',
        refusal: ({ data }) => (data === 'no' ? new Error('Not allowed') : undefined),
        readsNextPage,
      },
    ).catch((error: unknown) => (error instanceof MarketplaceNoAnswerError ? 'open' : 'refused'))

  // The 302 is open although its body says `made`, because a failed status never reaches `result`.
  // The 422 is refused without a word from the adapter, the 500 only because the adapter knows its
  // `no`. The 520 is open despite the same `no`, since a gateway failure is ruled out before the
  // adapter is asked.
  it.each([
    [200, 'made', 'done'],
    [200, 'no', 'refused'],
    [200, '', 'open'],
    [200, 'breaks', 'open'],
    [302, 'made', 'open'],
    [422, 'made', 'refused'],
    [500, 'no', 'refused'],
    [503, '', 'open'],
    [520, 'no', 'open'],
  ])('answered %d "%s" is %s, and leaves once', async (status, body, expected) => {
    answer(status, { location: '/next' }, body)
    // The outcome is awaited before the hops are counted, so a second sending would show.
    expect([await outcome(), sent().length]).toEqual([expected, 1])
  })

  // After the redirect even a 429 with `no` is open, as it speaks of the next page only. The 307
  // would repeat the POST and the last address leaves the site, so neither is followed and one hop
  // is sent.
  it.each<[Answer[], string]>([
    [[toNextPage, [200, {}, 'made']], 'done'],
    [[toNextPage, [429, {}, 'no']], 'open'],
    [[[307, { location: '/next' }]], 'open'],
    [[[302, { location: 'https://example.com/' }]], 'open'],
  ])('reads the next page by GET and within the site alone: %j is %s', async (answers, expected) => {
    for (const each of answers) answer(...each)
    expect([await outcome(true), sent().length]).toEqual([expected, answers.length])
  })

  it('sends its parts as a multipart form', async () => {
    answer(200)
    // The outcome does not matter here, only the bytes that were sent.
    await outcome()
    const { headers, body } = sent()[0] as SiteRequest
    const boundary = /^multipart\/form-data; boundary=(.+)/.exec(headers['content-type'] ?? '')?.[1]
    // The boundary named in the header must be the one that closes the body, or the site could not
    // take the form apart.
    expect(Buffer.from(body ?? '').toString()).toContain(`name="title"\r\n\r\nCoat\r\n--${boundary}--`)
  })
})
