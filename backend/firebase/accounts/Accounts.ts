/*
 * Keeps accounts and refresh tokens in the database and turns credentials or tokens into an
 * account. Sign-up and changes pass the same checks of address and password before anything is
 * written, and a refusal is thrown as an AccountError. ID tokens are signed and checked by
 * IdTokens and are not stored here, whereas refresh tokens are rows. Either kind leads to an
 * account only while its row exists.
 */
import { randomId } from '../../randomId'
import type { Region, Seller } from '../../Seller'
import type { Database } from '../../storage/Database'
import { AccountError } from './AccountError'
import { IdTokens } from './IdTokens'
import { hashPassword, isPassword } from './passwords'

export interface Account extends Seller {
  email: string
  /** Milliseconds since 1970, like `signedIn`. */
  created: number
  signedIn: number
}

export interface Credentials {
  email: string
  password: string
}

/**
 * Leaves out the password, so an Account never carries the hash and can be handed on.
 */
const SELECT_ACCOUNT = 'SELECT uid, region, email, created, signedIn FROM accounts'

/** The accounts of both regions. An e-mail address is unique within its region, a `uid` everywhere. */
export class Accounts {
  private readonly idTokens: IdTokens

  constructor(private readonly database: Database) {
    database.define(`
      CREATE TABLE IF NOT EXISTS accounts (uid TEXT PRIMARY KEY, region TEXT, email TEXT COLLATE NOCASE,
        password TEXT, created INTEGER, signedIn INTEGER, UNIQUE (region, email));
      CREATE TABLE IF NOT EXISTS refreshTokens (token TEXT PRIMARY KEY, uid TEXT)`)
    this.idTokens = new IdTokens(database)
  }

  get(uid: string): Account | undefined {
    return this.database.get(`${SELECT_ACCOUNT} WHERE uid = ?`, uid)
  }

  findByEmail(region: Region, email: string): Account | undefined {
    return this.database.get(`${SELECT_ACCOUNT} WHERE region = ? AND email = ?`, region, email)
  }

  create(region: Region, credentials: Credentials): Account {
    const [uid, now] = [randomId(28), Date.now()]
    // The uid is new, so any account that has the address already counts as another's.
    const email = this.freeEmail({ uid, region }, credentials.email)
    const password = acceptedPassword(credentials.password)
    this.database.run(
      'INSERT INTO accounts VALUES (?, ?, ?, ?, ?, ?)',
      uid,
      region,
      email,
      password,
      now,
      now,
    )
    return { uid, region, email, created: now, signedIn: now }
  }

  signIn(region: Region, { email, password }: Credentials): Account {
    assertEmail(email)
    if (!password) throw new AccountError('MISSING_PASSWORD')
    const account = this.findByEmail(region, email)
    const stored =
      account &&
      this.database.get<{ password: string }>('SELECT password FROM accounts WHERE uid = ?', account.uid)
    // An unknown address and a wrong password get the same answer, so it does not tell which
    // addresses have an account.
    if (!stored || !isPassword(password, stored.password)) throw new AccountError('INVALID_LOGIN_CREDENTIALS')
    const signedIn = Date.now()
    this.database.run('UPDATE accounts SET signedIn = ? WHERE uid = ?', signedIn, account.uid)
    return { ...account, signedIn }
  }

  update(account: Account, changes: Partial<Credentials>): Account {
    // An account may keep its own address, so a change of password alone passes.
    const email = this.freeEmail(account, changes.email ?? account.email)
    // Null makes coalesce keep the stored hash. Only an undefined password means no change; an
    // empty one is refused.
    this.database.run(
      'UPDATE accounts SET email = ?, password = coalesce(?, password) WHERE uid = ?',
      email,
      changes.password === undefined ? null : acceptedPassword(changes.password),
      account.uid,
    )
    return { ...account, email }
  }

  /** Its tokens are worthless from here on. */
  delete(uid: string): void {
    // Rows in refreshTokens stay behind, but the lookup joins them to accounts and an ID token's
    // uid is looked up there, so neither finds anything.
    this.database.run('DELETE FROM accounts WHERE uid = ?', uid)
  }

  issueIdToken(account: Account): string {
    return this.idTokens.issue(account)
  }

  /**
   * Adds a row each time, so earlier tokens of the account go on working.
   */
  issueRefreshToken({ uid }: Account): string {
    const token = randomId(48)
    this.database.run('INSERT INTO refreshTokens VALUES (?, ?)', token, uid)
    return token
  }

  /** Nothing for a token that is forged or expired, or whose account is gone. */
  findByIdToken(token: string): Account | undefined {
    const uid = this.idTokens.uidOf(token)
    return uid === undefined ? undefined : this.get(uid)
  }

  /** The account behind the header `Authorization: Bearer {ID token}`. */
  findByAuthorization(header: string | undefined): Account | undefined {
    const token = header?.match(/^Bearer (.+)$/)?.[1]
    return token === undefined ? undefined : this.findByIdToken(token)
  }

  findByRefreshToken(token: string): Account | undefined {
    // USING merges the two uid columns; with ON, the plain uid in the SELECT would be ambiguous.
    return this.database.get(`${SELECT_ACCOUNT} JOIN refreshTokens USING (uid) WHERE token = ?`, token)
  }

  private freeEmail({ uid, region }: Seller, email: string): string {
    assertEmail(email)
    const owner = this.findByEmail(region, email)
    if (owner && owner.uid !== uid) throw new AccountError('EMAIL_EXISTS')
    return email.toLowerCase()
  }
}

function assertEmail(email: string) {
  // Asks for exactly one @ with something on both sides and no white space: a@b passes, a@b@c does
  // not.
  if (!/^[^\s@]+@[^\s@]+$/.test(email)) throw new AccountError('INVALID_EMAIL')
}

/** The password's hash. */
function acceptedPassword(password: string): string {
  // Comes before the check of length, which an empty password would fail too, with a different
  // message.
  if (!password) throw new AccountError('MISSING_PASSWORD')
  if (password.length < 6) throw new AccountError('WEAK_PASSWORD : Password should be at least 6 characters')
  return hashPassword(password)
}
