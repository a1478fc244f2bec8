import { createHmac, timingSafeEqual } from 'node:crypto'
import { randomId } from '../../randomId'
import type { Database } from '../../storage/Database'

/** The client renews a token five minutes before its end, so a short life would keep it renewing. */
export const TOKEN_LIFE_SECONDS = 3600

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')

/** JSON web tokens, signed with a secret that is made at the first start. */
export class IdTokens {
  private readonly secret: string

  constructor(database: Database) {
    database.define('CREATE TABLE IF NOT EXISTS tokenSecret (secret TEXT)')
    const stored = database.get<{ secret: string }>('SELECT secret FROM tokenSecret')
    this.secret = stored?.secret ?? randomId(48)
    if (!stored) database.run('INSERT INTO tokenSecret VALUES (?)', this.secret)
  }

  issue({ uid, email, signedIn }: { uid: string; email: string; signedIn: number }): string {
    const now = Math.floor(Date.now() / 1000)
    const claims = {
      iss: 'tralix-local',
      aud: 'tralix-local',
      sub: uid,
      user_id: uid,
      email,
      iat: now,
      exp: now + TOKEN_LIFE_SECONDS,
      auth_time: Math.floor(signedIn / 1000),
      firebase: { sign_in_provider: 'password' },
    }
    return this.sign(`${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`)
  }

  /** Nothing for a token that is forged or expired. */
  uidOf(token: string): string | undefined {
    const [header, claims = ''] = token.split('.')
    const [given, expected] = [Buffer.from(token), Buffer.from(this.sign(`${header}.${claims}`))]
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined
    const { sub, exp } = JSON.parse(Buffer.from(claims, 'base64url').toString())
    return exp * 1000 > Date.now() ? sub : undefined
  }

  private sign(content: string): string {
    return `${content}.${createHmac('sha256', this.secret).update(content).digest('base64url')}`
  }
}
