/*
 * Builds the app's root logger over a console and a remote transport. Each call makes new
 * transports, while the traces object is shared between the loggers.
 */
import { Platform } from 'react-native'
import { getBuildNumber, getBundleId } from '#/core/device/deviceInfo'
import { getUserWeekMobile } from '#/core/session/accountAge'
import { getLocalUserId } from '#/core/session/localSession'
import { DISABLE_EXTERNAL_LOGGING_TOOLS, IS_PROD_ENV, IS_TEST_ENV } from '#/core/settings/buildSettings'
import { consoleTransport } from './consoleTransport'
import { type AppLogger, createLogger } from './createLogger'
import { remoteTransport } from './remoteTransport'

/**
 * The user, build and week are getters, so a record of the root logger shows who is signed in as
 * it is written. A logger derived from it keeps the values read at its making.
 */
const logContext = {
  tralixApplication: 'mobile',
  get userUid() {
    return getLocalUserId()
  },
  get buildNumber() {
    return getBuildNumber()
  },
  get bundleId() {
    return getBundleId()
  },
  get userCurrentWeek() {
    return getUserWeekMobile()
  },
  platformOS: Platform.OS,
  platformVersion: Platform.Version,
}

export function getLogger(): AppLogger {
  const transports = [
    consoleTransport({
      silent: IS_TEST_ENV || IS_PROD_ENV,
      showDebug: __DEV__,
      showTraces: Platform.OS === 'web',
    }),
    remoteTransport({ silent: DISABLE_EXTERNAL_LOGGING_TOOLS }),
  ]
  return createLogger({ transports }, logContext)
}
