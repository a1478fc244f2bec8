/*
 * Keeps answers in memory under a hash of their payload and hands out deep copies. All answers of
 * one cache lie in a single record, the one value of the inner cache, so they share a use count
 * and an age. A store merges the new answer into the record if that is still valid and puts the
 * result back as a new entry, which restarts both limits for the older answers as well.
 */
import { cloneDeep } from 'es-toolkit'
import { Logger } from '#/core/context/Logger'
import type { Payload } from './wire/queries'

type Limits = { usedCountLimit: number; usedTimeLimit: number }

/** Holds one value, for so many counted reads and so many milliseconds. */
function createInMemoryCache<Value>(name: string, { usedCountLimit, usedTimeLimit }: Limits) {
  let entry: { usedCount: number; storedTime: number; data: Value } | undefined
  const log = (message: string) =>
    Logger().extend(name).trace({ usedCount: entry?.usedCount, storedTime: entry?.storedTime }).debug(message)

  return {
    set(data: Value) {
      log('Setting cache')
      // Counting starts at 1 and get compares before it adds, so a limit of 20 serves the reads
      // that find 1 to 20 and refuses the one that finds 21.
      entry = { usedCount: 1, storedTime: Date.now(), data }
    },
    get(counts = true): Value | undefined {
      if (!entry) return undefined
      log('Validating cache')
      if (entry.usedCount > usedCountLimit || Date.now() - entry.storedTime > usedTimeLimit) return undefined
      log('Getting cache')
      if (counts) {
        log('Increasing cache usage')
        entry.usedCount++
      }
      return entry.data
    },
    clear() {
      log('Clearing cache')
      entry = undefined
    },
  }
}

type Answers = Record<string, unknown>

/** Answers by their payloads. They age together, and each caller gets a copy of its own. */
function createFbGraphQlCacheAPI(cache: ReturnType<typeof createInMemoryCache<Answers>>) {
  // The same fields in another order give another text and so another key.
  const keyOf = (payload: Payload) => cyrb53(JSON.stringify(payload))
  return {
    // The record is read without counting. An expired one comes back as undefined, which spreads
    // to nothing, so its answers are dropped here.
    setCachedGraphQlRes: (payload: Payload, answer: unknown) =>
      cache.set({ ...cache.get(false), [keyOf(payload)]: cloneDeep(answer) }),
    // A read counts even when the valid record lacks this payload.
    getCachedGraphQlRes: (payload: Payload) => cloneDeep(cache.get()?.[keyOf(payload)]),
    clearGraphQlCache: cache.clear,
  }
}

/** The published 53-bit string hash of that name. */
export function cyrb53(text: string, seed = 0): string {
  let h1 = 0xdeadbeef ^ seed
  let h2 = 0x41c6ce57 ^ seed
  for (let index = 0; index < text.length; index++) {
    h1 = Math.imul(h1 ^ text.charCodeAt(index), 0x9e3779b1)
    h2 = Math.imul(h2 ^ text.charCodeAt(index), 0x5f356495)
  }
  const mix = (own: number, other: number) =>
    Math.imul(own ^ (own >>> 16), 0x85ebca6b) ^ Math.imul(other ^ (other >>> 13), 0xc2b2ae35)
  h1 = mix(h1, h2)
  h2 = mix(h2, h1)
  // The low 21 bits of h2 stand above the 32 bits of h1, so the sum stays below 2 ** 53 and is
  // exact as a number. The shift by 0 makes h1 unsigned.
  return String(2 ** 32 * (h2 & 0x1fffff) + (h1 >>> 0))
}

const getRootComponentCreateCacheConfig = { usedCountLimit: 20, usedTimeLimit: 15 * 60 * 1000 }

/** Serves the category tree, which is the same for every account. */
export const getRootComponentCreateCache = createFbGraphQlCacheAPI(
  createInMemoryCache<Answers>('get-root-component-create-cache', getRootComponentCreateCacheConfig),
)
