import { FEATURES_FLAGS, type FlagKey } from '#/core/flags/featureFlags'
import type { Backend } from '../Backend'
import type { SellerRecords } from '../storage/SellerRecords'
import { DEFAULT_FLAGS } from './defaultFlags'

export const FLAG_KEYS = Object.keys(FEATURES_FLAGS) as FlagKey[]

export type FlagSwitches = Partial<Record<FlagKey, boolean>>

/** The default flags, with those that were switched for a seller laid over them. */
export class SellerFlags {
  private readonly switches: SellerRecords<FlagSwitches>

  constructor(backend: Backend) {
    this.switches = backend.records('flags')
  }

  enabledKeys(uid: string): FlagKey[] {
    const switched = this.switches.get(uid)
    return FLAG_KEYS.filter((key) => switched?.[key] ?? DEFAULT_FLAGS.includes(key))
  }

  switch(uid: string, switches: FlagSwitches): void {
    this.switches.set(uid, { ...this.switches.get(uid), ...switches })
  }

  /** Only what differs is kept, so the seller follows later changes of the defaults. */
  enableOnly(uid: string, keys: string[]): void {
    const differing = FLAG_KEYS.filter((key) => keys.includes(key) !== DEFAULT_FLAGS.includes(key))
    this.switches.set(uid, Object.fromEntries(differing.map((key) => [key, keys.includes(key)])))
  }
}
