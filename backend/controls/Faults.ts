import { posix } from 'node:path'

/** In a path, `*` stands for one segment and `**` for any number of them. */
export type RequestTarget = { path: string; method?: string } | { function: string }

type Effect =
  /** Refuses without acting. `body` takes the place of the usual error body. */
  | { effect: 'fail'; status: number; message?: string; body?: object }
  /** Waits until the faults are cleared, then acts if the caller is still there. */
  | { effect: 'hang' }
  | { effect: 'slow'; ms: number }
  /** Acts, then cuts the connection. */
  | { effect: 'dropAnswer' }

/** Holds until it is cleared or, with `times`, for so many requests. */
export type Fault = { times?: number } & (
  | (RequestTarget & Effect)
  /** The app's own writes to the documents at these paths are denied. */
  | { effect: 'refuseWrites'; document?: string }
)

/** What tests have switched on, for each seller, so that tests can share a back end. */
export class Faults {
  private readonly bySeller = new Map<string, { faults: Fault[]; cleared: PromiseWithResolvers<void> }>()

  add(uid: string, fault: Fault): void {
    const seller = this.bySeller.get(uid) ?? { faults: [], cleared: Promise.withResolvers() }
    seller.faults.push({ ...fault })
    this.bySeller.set(uid, seller)
  }

  clear(uid: string): void {
    this.bySeller.get(uid)?.cleared.resolve()
    this.bySeller.delete(uid)
  }

  async untilCleared(uid: string): Promise<void> {
    await this.bySeller.get(uid)?.cleared.promise
  }

  effectOn(uid: string, request: RequestTarget): Effect | undefined {
    const fault = this.take(uid, (fault) => fault.effect !== 'refuseWrites' && aimsAt(fault, request))
    return fault?.effect === 'refuseWrites' ? undefined : fault
  }

  refusesWrite(uid: string, path: string): boolean {
    const refuses = (fault: Fault) =>
      fault.effect === 'refuseWrites' && (!fault.document || posix.matchesGlob(path, fault.document))
    return this.take(uid, refuses) !== undefined
  }

  private take(uid: string, fits: (fault: Fault) => boolean): Fault | undefined {
    const fault = this.bySeller.get(uid)?.faults.find((fault) => fault.times !== 0 && fits(fault))
    if (fault?.times) fault.times--
    return fault
  }
}

function aimsAt(target: RequestTarget, request: RequestTarget): boolean {
  if ('function' in target) return 'function' in request && request.function === target.function
  return (
    'path' in request &&
    posix.matchesGlob(request.path, target.path.replace(/\/$/, '')) &&
    (!target.method || target.method === request.method)
  )
}
