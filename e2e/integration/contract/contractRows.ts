import { depopRow } from './depopRow'
import { facebookRow } from './facebookRow'
import { grailedRow } from './grailedRow'
import { mercariRow } from './mercariRow'
import { poshmarkRow } from './poshmarkRow'
import { shopifyRow } from './shopifyRow'
import { vestiaireRow } from './vestiaireRow'

export const contractRows = {
  depop: depopRow,
  grailed: grailedRow,
  facebook: facebookRow,
  mercari: mercariRow,
  poshmark: poshmarkRow,
  shopify: shopifyRow,
  vestiaire: vestiaireRow,
}

export type ContractSite = keyof typeof contractRows

export const CONTRACT_SITES = Object.keys(contractRows) as ContractSite[]
