/*
 * Gathers the contract rows under their marketplace ids. The tests run over these keys, so a new
 * row has to be added here to be tested.
 */
import { depopRow } from './depopRow'
import { facebookRow } from './facebookRow'
import { grailedRow } from './grailedRow'
import { kidizenRow } from './kidizenRow'
import { mercariRow } from './mercariRow'
import { poshmarkRow } from './poshmarkRow'
import { shopifyRow } from './shopifyRow'
import { vestiaireRow } from './vestiaireRow'
import { vintedRow } from './vintedRow'

export const contractRows = {
  depop: depopRow,
  grailed: grailedRow,
  facebook: facebookRow,
  kidizen: kidizenRow,
  mercari: mercariRow,
  poshmark: poshmarkRow,
  shopify: shopifyRow,
  vestiaire: vestiaireRow,
  vinted: vintedRow,
}

export type ContractSite = keyof typeof contractRows

/**
 * The cast is needed because `Object.keys` is typed as returning plain strings.
 */
export const CONTRACT_SITES = Object.keys(contractRows) as ContractSite[]
