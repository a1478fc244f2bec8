import { type AppLogger, createLogger } from '#/core/logging/createLogger'
import { sharedContext, sharedTypes } from './sharedContext'

declare module './sharedContext' {
  interface SharedServices {
    Logger: AppLogger
  }
}

const boundLogger = sharedContext.resolve(sharedTypes.Logger)
const silentLogger = createLogger({ transports: [] }, {})

/** The app's logger. Code that runs without the app's start-up (the back end, a test) gets a silent one. */
export function Logger(): AppLogger {
  return sharedContext.isBound(sharedTypes.Logger) ? boundLogger() : silentLogger
}
