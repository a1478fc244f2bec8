/*
 * Fetches tokens through the web API and redeems them directly on the same backend, once twice in
 * a row and once too late.
 */
import { temporaryBackend } from '../temporaryBackend.testing'
import { redeemOneTimeToken } from './oneTimeTokens'
import { webApiServer } from './webApiServer'

const { backend, newSeller } = temporaryBackend()
const seller = newSeller('eu')

async function newToken(): Promise<string> {
  const response = await webApiServer(backend).request('/api/user/token', {
    method: 'POST',
    headers: seller.headers,
  })
  return (await response.json()).token
}

afterEach(() => jest.restoreAllMocks())

it('names its seller once', async () => {
  const token = await newToken()
  expect(redeemOneTimeToken(backend, token)).toEqual({ uid: seller.uid, region: 'eu' })
  expect(redeemOneTimeToken(backend, token)).toBeUndefined()
})

it('is worthless after some minutes', async () => {
  const token = await newToken()
  // Six minutes exceed the token's lifetime of five. The token has to exist before the clock
  // moves, or its expiry would move along.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 6 * 60_000)
  expect(redeemOneTimeToken(backend, token)).toBeUndefined()
})
