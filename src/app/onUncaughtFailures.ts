import type { FailureHandlers } from './FailureHandlers'

interface EngineGlobals {
  ErrorUtils?: { setGlobalHandler(handler: (error: unknown) => void): void }
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean
      onUnhandled(id: number, reason: unknown): void
    }): void
  }
}

/** Takes the place of React Native's own handler, which would end the app and lose the seller's edits. */
export function onUncaughtFailures({ uncaughtException, unhandledRejection }: FailureHandlers) {
  const { ErrorUtils, HermesInternal } = globalThis as EngineGlobals
  ErrorUtils?.setGlobalHandler(uncaughtException)
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (id, reason) => unhandledRejection(reason, id),
  })
}
