/*
 * Keeps the sellers' accounts, their log-in sessions and their switched-on refusals in two tables
 * shared by all sites. An account is made when its name is first opened; a log-in then stores a
 * session row, whose token leads back to the account through a join. Refusals lie as one JSON list
 * in the account's row, so a change reads the whole list and writes the whole list back.
 */
import { randomInt } from 'node:crypto'
import { randomId } from '../../randomId'
import type { Database } from '../../storage/Database'
import type { Refusal } from './Refusal'
import type { FactsOfSites } from './SiteFacts'
import type { SiteName } from './SiteName'

export interface SiteAccount {
  site: SiteName
  /** Digits, unique over all sites. */
  id: string
  username: string
  email: string
}

export interface SiteSession {
  account: SiteAccount
  /** By name, as the log-in set them. */
  cookies: Record<string, string>
}

/**
 * Leaves out `refusals`, which is read on its own. None of these names is also a column of
 * siteSessions, so they need no table prefix in the join.
 */
const ACCOUNT = 'site, id, username, email'

/** The sellers' accounts on the marketplaces, their sessions, and the refusals switched on for them. */
export class SiteAccounts {
  constructor(
    private readonly database: Database,
    private readonly sites: FactsOfSites,
  ) {
    database.define(`
      CREATE TABLE IF NOT EXISTS siteAccounts (
        id TEXT PRIMARY KEY, site TEXT NOT NULL, username TEXT NOT NULL, email TEXT NOT NULL,
        refusals TEXT NOT NULL DEFAULT '[]', UNIQUE (site, username)
      );
      CREATE TABLE IF NOT EXISTS siteSessions (
        token TEXT PRIMARY KEY, account TEXT NOT NULL, cookies TEXT NOT NULL
      )`)
  }

  /** The account of a user name or an e-mail address, made on its first use. */
  open(site: SiteName, name: string): SiteAccount {
    const login = name.trim().toLowerCase()
    // Without an "@" the split gives one part and the domain falls back to its default. "Anna"
    // thus becomes the username "anna", just as "Anna" with any domain behind it does.
    const [username = login, domain = 'example.com'] = login.split('@')
    // Only the part before the "@" is compared, so a second address with the same user name finds
    // the first account, which keeps its first domain.
    const known = this.find(site, username)
    if (known) return known
    // The upper bound of `randomInt` is exclusive, so the identifier has exactly twelve digits.
    const account = { site, id: String(randomInt(1e11, 1e12)), username, email: `${username}@${domain}` }
    this.database.run(
      'INSERT INTO siteAccounts (site, id, username, email) VALUES (?, ?, ?, ?)',
      site,
      account.id,
      username,
      account.email,
    )
    return account
  }

  find(site: SiteName, username: string): SiteAccount | undefined {
    return this.database.get(
      `SELECT ${ACCOUNT} FROM siteAccounts WHERE site = ? AND username = ?`,
      site,
      username,
    )
  }

  withId(site: SiteName, id: string): SiteAccount | undefined {
    return this.database.get(`SELECT ${ACCOUNT} FROM siteAccounts WHERE site = ? AND id = ?`, site, id)
  }

  all(site: SiteName): SiteAccount[] {
    return this.database.all(`SELECT ${ACCOUNT} FROM siteAccounts WHERE site = ? ORDER BY username`, site)
  }

  /** A new log-in ends the switch for an expired session, while the old sessions stay dead. */
  endExpiry(account: SiteAccount): void {
    const refusals = this.refusalsOf(account)
    if (refusals.some(({ kind }) => kind === 'expiredSession')) {
      // The old sessions must go before the switch does. With the switch off, their cookies would
      // otherwise be accepted again.
      this.database.run('DELETE FROM siteSessions WHERE account = ?', account.id)
      this.setRefusals(
        account,
        refusals.filter(({ kind }) => kind !== 'expiredSession'),
      )
    }
  }

  /**
   * `endExpiry` comes first because it deletes every session of the account, and run after the
   * insert it would delete the new one too.
   */
  logIn(account: SiteAccount): SiteSession {
    this.endExpiry(account)
    const names: string[] = this.sites[account.site].login?.cookies ?? []
    const cookies = Object.fromEntries(names.map((name) => [name, randomId(32)]))
    this.database.run(
      'INSERT INTO siteSessions VALUES (?, ?, ?)',
      cookies[names[0] ?? ''] ?? '',
      account.id,
      JSON.stringify(cookies),
    )
    return { account, cookies }
  }

  /** The token is the value of the session's first cookie. */
  sessionOf(site: SiteName, token: string): SiteSession | undefined {
    return this.selectSessions('site = ? AND token = ?', site, token)[0]
  }

  sessionsOf(site: SiteName, accountId: string): SiteSession[] {
    return this.selectSessions('site = ? AND account = ?', site, accountId)
  }

  refusalsOf(account: SiteAccount): Refusal[] {
    const row = this.database.get<{ refusals: string }>(
      'SELECT refusals FROM siteAccounts WHERE id = ?',
      account.id,
    )
    // An account without a row counts as one with no refusals.
    return JSON.parse(row?.refusals ?? '[]')
  }

  setRefusals(account: SiteAccount, refusals: Refusal[]): void {
    this.database.run(
      'UPDATE siteAccounts SET refusals = ? WHERE id = ?',
      JSON.stringify(refusals),
      account.id,
    )
  }

  /** The refusal of this kind that meets the described request, which uses up one of its `times`. */
  takeRefusal(account: SiteAccount, kind: Refusal['kind'], request = ''): Refusal | undefined {
    const refusals = this.refusalsOf(account)
    // The first match in the stored order wins. A refusal without `request` meets every request,
    // as any text includes the empty one.
    const refusal = refusals.find((each) => each.kind === kind && request.includes(each.request ?? ''))
    if (refusal?.times !== undefined) {
      // This changes the entry inside `refusals`, so the list saved next holds the new count. With
      // `times: 2`, the first take stores 1 and the second reaches 0, which the filter drops.
      // Refusals without `times` stay, since undefined is not 0.
      refusal.times -= 1
      this.setRefusals(
        account,
        refusals.filter(({ times }) => times !== 0),
      )
    }
    return refusal
  }

  /**
   * `condition` becomes part of the SQL text, so callers pass fixed strings there and hand over
   * what varies as bound `values`.
   */
  private selectSessions(condition: string, ...values: string[]): SiteSession[] {
    return this.database
      .all<SiteAccount & { cookies: string }>(
        `SELECT ${ACCOUNT}, cookies FROM siteSessions JOIN siteAccounts ON account = siteAccounts.id WHERE ${condition}`,
        ...values,
      )
      .map(({ cookies, ...account }) => ({ account, cookies: JSON.parse(cookies) }))
  }
}

/**
 * Written as in a Cookie header. `sessionSecret` hashes this text, so a change to its order or
 * separators changes every secret made from it.
 */
export function cookieText({ cookies }: SiteSession): string {
  return Object.entries(cookies)
    .map(([name, value]) => `${name}=${value}`)
    .join('; ')
}
