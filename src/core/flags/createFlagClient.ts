import type { AppLogger } from '#/core/logging/createLogger'
import { postToService } from '#/core/services/postToService'
import type { OutsideService } from '#/core/settings/outsideServices'

/** Whom the service decides for. Without an `id` every flag is off. */
export interface FlagUser {
  id?: string
  attributes?: Record<string, unknown>
}

interface Readiness {
  success: boolean
  reason?: string
}

export interface FlagClient {
  /** `accountId` is decided too, for callers that ask by it while the user goes by another identifier. */
  setUser(user: FlagUser, accountId?: string): void
  /** Asks the service again. */
  refresh(): Promise<void>
  /** Whether the flags of the bound user are known. */
  isReady(): boolean
  /** One wait for each user: who asks after its time-out is not kept waiting again. */
  onReady(options?: { timeout?: number }): Promise<Readiness>
  isFeatureEnabled(code: string, userId: string | undefined): boolean
  /** For the bound user, unless another is named. */
  getEnabledFeatures(userId?: string): string[]
  subscribe(onChange: () => void): () => void
}

type EnabledCodesByUser = Record<string, string[]>

/** Posts `{ users }` to the service, which answers `{ enabled }`, the codes that are on for each of them. */
export function createFlagClient(service: OutsideService, logger: AppLogger): FlagClient {
  const listeners = new Set<() => void>()
  let boundUser: FlagUser | undefined
  let wait: Promise<Readiness> | undefined
  let users: FlagUser[] = []
  let enabled: EnabledCodesByUser = {}
  let latestRequest = 0
  let isAsking = false

  const isReady = () => !service.address || (!!boundUser && (!boundUser.id || boundUser.id in enabled))

  function subscribe(onChange: () => void) {
    listeners.add(onChange)
    return () => void listeners.delete(onChange)
  }

  function notify() {
    for (const listener of [...listeners]) listener()
  }

  async function refresh() {
    if (!service.address || users.length === 0) return
    const request = ++latestRequest
    isAsking = true
    try {
      const response = await postToService(service, JSON.stringify({ users }))
      if (!response.ok) throw new Error(`Status ${response.status}`)
      const answer: { enabled?: EnabledCodesByUser } = await response.json()
      if (request !== latestRequest) return
      enabled = answer.enabled ?? {}
      notify()
    } catch (error) {
      logger.warn('The flags could not be fetched', { reason: String(error) })
    } finally {
      if (request === latestRequest) isAsking = false
    }
  }

  function onReady({ timeout }: { timeout?: number } = {}) {
    wait ??= new Promise((resolve) => {
      if (isReady()) return resolve({ success: true })
      const unsubscribe = subscribe(() => isReady() && finish({ success: true }))
      const timer = timeout && setTimeout(() => finish({ success: false, reason: 'TIMEOUT' }), timeout)

      function finish(readiness: Readiness) {
        unsubscribe()
        clearTimeout(timer)
        resolve(readiness)
      }
    })
    return wait
  }

  return {
    setUser(user, accountId) {
      const ids = new Set([user.id, accountId].filter(Boolean))
      const wanted = [...ids].map((id) => ({ ...user, id }))
      // The remembered profile is mostly the one that arrives: asking again would drop the answer under way.
      if (isAsking && JSON.stringify(wanted) === JSON.stringify(users)) return
      if (user.id !== boundUser?.id) wait = undefined
      boundUser = user
      users = wanted
      notify()
      refresh()
    },
    refresh,
    isReady,
    onReady,
    isFeatureEnabled: (code, userId) => Boolean(userId && enabled[userId]?.includes(code)),
    getEnabledFeatures: (userId = boundUser?.id) => (userId && enabled[userId]) || [],
    subscribe,
  }
}
