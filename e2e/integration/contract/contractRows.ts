import { mercariRow } from './mercariRow'
import { poshmarkRow } from './poshmarkRow'

export const contractRows = {
  mercari: mercariRow,
  poshmark: poshmarkRow,
}

export type ContractSite = keyof typeof contractRows

export const CONTRACT_SITES = Object.keys(contractRows) as ContractSite[]
