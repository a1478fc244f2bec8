export interface FailureHandlers {
  uncaughtException(error: unknown): void
  /** `promise` is the promise, or its number where the engine gives only that. */
  unhandledRejection(reason: unknown, promise: unknown): void
}
