/*
 * Passes the browser's uncaught errors and unhandled rejections to the given handlers, with the
 * message standing in where an event carries no error.
 */
import type { FailureHandlers } from './FailureHandlers'

export function onUncaughtFailures({ uncaughtException, unhandledRejection }: FailureHandlers) {
  window.addEventListener('error', ({ error, message }) => uncaughtException(error ?? message))
  window.addEventListener('unhandledrejection', ({ reason, promise }) => unhandledRejection(reason, promise))
}
