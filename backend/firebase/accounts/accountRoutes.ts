/*
 * Answers the web client's account requests in the shape of Google's Identity Toolkit and Secure
 * Token services, with Accounts doing the work. The API key picks the region, the method's name
 * picks a function from a table, and what that returns is sent as JSON. An AccountError thrown on
 * the way becomes a 400 with its message.
 */
import { type Context, Hono } from 'hono'
import { REGIONS, type Region } from '../../Seller'
import { AccountError } from './AccountError'
import type { Account, Accounts, Credentials } from './Accounts'
import { TOKEN_LIFE_SECONDS } from './IdTokens'

type Method = (request: Partial<Credentials> & { idToken?: string }, region: Region) => object

const expiresIn = String(TOKEN_LIFE_SECONDS)

export function accountRoutes(accounts: Accounts) {
  const session = (account: Account) => ({
    localId: account.uid,
    email: account.email,
    idToken: accounts.issueIdToken(account),
    refreshToken: accounts.issueRefreshToken(account),
    expiresIn,
  })

  // A missing or bad token gives no account, whose region is then undefined and fails the same
  // comparison as a token from the other region. Past that line the account is known to exist.
  const signedIn = (idToken: string | undefined, region: Region) => {
    const account = accounts.findByIdToken(idToken ?? '')
    if (account?.region !== region) throw new AccountError('TOKEN_EXPIRED')
    return account
  }

  const methods: Record<string, Method> = {
    'accounts:signUp': ({ email = '', password = '' }, region) =>
      session(accounts.create(region, { email, password })),
    'accounts:signInWithPassword': ({ email = '', password = '' }, region) =>
      session(accounts.signIn(region, { email, password })),
    'accounts:lookup': ({ idToken }, region) => ({ users: [describe(signedIn(idToken, region))] }),
    'accounts:update': ({ idToken, ...changes }, region) => {
      // The address is a claim inside the ID token, so the answer includes a new session that
      // carries the changed one.
      const account = accounts.update(signedIn(idToken, region), changes)
      return { ...describe(account), ...session(account) }
    },
    'accounts:delete': ({ idToken }, region) => {
      accounts.delete(signedIn(idToken, region).uid)
      return {}
    },
    'accounts:sendOobCode': ({ email = '' }, region) => {
      if (!accounts.findByEmail(region, email)) throw new AccountError('EMAIL_NOT_FOUND')
      return { email }
    },
  }

  return new Hono()
    .post('/identitytoolkit.googleapis.com/v1/:method{accounts:\\w+}', async (c) => {
      // The route's pattern lets only names with the prefix accounts: through, so inherited keys
      // such as constructor cannot be reached in the table.
      const method = methods[c.req.param('method')]
      return method ? c.json(method(await c.req.json(), regionOfKey(c))) : c.notFound()
    })
    .post('/securetoken.googleapis.com/v1/token', async (c) => {
      // This body is form-encoded, unlike the JSON of the other route.
      const refreshToken = new URLSearchParams(await c.req.text()).get('refresh_token') ?? ''
      const account = accounts.findByRefreshToken(refreshToken)
      if (account?.region !== regionOfKey(c)) throw new AccountError('USER_NOT_FOUND')
      const idToken = accounts.issueIdToken(account)
      // The same refresh token goes back, as it is not used up by a renewal. Both token fields
      // hold the one new ID token.
      return c.json({
        access_token: idToken,
        id_token: idToken,
        refresh_token: refreshToken,
        expires_in: expiresIn,
        token_type: 'Bearer',
        user_id: account.uid,
      })
    })
    .onError((error, c) => {
      // Anything else is a fault, not a refusal, and must not reach the client as a 400.
      if (!(error instanceof AccountError)) throw error
      return c.json({ error: { code: 400, message: error.message } }, 400)
    })
}

/** No request names a project, so the API key is the region's name. */
function regionOfKey(c: Context): Region {
  const region = REGIONS.find((name) => name === c.req.query('key'))
  if (!region) throw new AccountError('API_KEY_INVALID')
  return region
}

/**
 * Both times go out as strings of milliseconds.
 */
function describe({ uid, email, created, signedIn }: Account) {
  return {
    localId: uid,
    email,
    emailVerified: false,
    providerUserInfo: [{ providerId: 'password', email, rawId: email }],
    createdAt: String(created),
    lastLoginAt: String(signedIn),
  }
}
