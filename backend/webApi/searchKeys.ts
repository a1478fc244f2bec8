/*
 * Gives each seller a lasting search key and finds the seller again from that key. The key doubles
 * as the record's ID, which lets the lookup work without a uid.
 */
import type { Backend } from '../Backend'
import { randomId } from '../randomId'
import type { Seller } from '../Seller'
import type { Authenticate } from './WebApi'

const KEY_LENGTH = 40

const searchKeys = (backend: Backend) => backend.records<Seller & { key: string }>('searchKey')

/** Made when it is first asked for. */
export function getSearchKey(backend: Backend, seller: Seller): string {
  const existing = searchKeys(backend).list(seller.uid)[0]
  if (existing) return existing.key
  const key = randomId(KEY_LENGTH)
  // The seller is stored with the key because a request that brings only the key must yield both
  // uid and region.
  searchKeys(backend).set(seller.uid, { ...seller, key }, key)
  return key
}

/** Knows the seller by "Authorization: ApiKey …". */
export const bySearchKey: Authenticate = (request, backend) => {
  const key = request.header('Authorization')?.match(/^ApiKey (.+)$/)?.[1]
  const found = key && searchKeys(backend).find(key)?.value
  return found ? { uid: found.uid, region: found.region } : undefined
}
