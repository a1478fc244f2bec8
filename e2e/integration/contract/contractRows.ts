import { mercariRow } from './mercariRow'
import { poshmarkRow } from './poshmarkRow'
import { shopifyRow } from './shopifyRow'

export const contractRows = {
  mercari: mercariRow,
  poshmark: poshmarkRow,
  shopify: shopifyRow,
}

export type ContractSite = keyof typeof contractRows

export const CONTRACT_SITES = Object.keys(contractRows) as ContractSite[]
