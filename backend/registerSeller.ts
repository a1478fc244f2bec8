/*
 * Creates an account and then its profile document, which takes its path and creation time from
 * that account, both in one transaction and one region.
 */
import type { Backend } from './Backend'
import type { Account, Credentials } from './firebase/accounts/Accounts'

export interface Registration extends Credentials {
  firstName: string
  lastName: string
  countryCode: 'US' | 'UK'
}

/** An account and its profile, as the app's own registration leaves them. */
export function registerSeller(backend: Backend, { password, ...profile }: Registration): Account {
  return backend.database.transaction(() => {
    const region = profile.countryCode === 'UK' ? 'eu' : 'us'
    const account = backend.accounts.create(region, { email: profile.email, password })
    // The parameter's pattern has already split off the password, so the profile does not hold it.
    backend.documents[region].set(`users/${account.uid}`, { ...profile, createdAt: account.created })
    return account
  })
}
