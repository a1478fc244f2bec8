import { LogBox } from 'react-native'
import { Logger } from '#/core/context/Logger'
import { sharedContext, sharedTypes } from '#/core/context/sharedContext'
import { handleException } from '#/core/errors/handleException'
import { apiFactory } from '#/core/http/apiFactory'
import { getLogger } from '#/core/logging/getLogger'
import { createWebRequest } from '#/marketplaces/requests/createWebRequest'
import { onUncaughtFailures } from './onUncaughtFailures'

/** Runs once, before the root component loads. The logger comes first: every later step may log. */
export function startUp() {
  LogBox.ignoreAllLogs()
  sharedContext.bind.value(sharedTypes.Logger, getLogger())
  Logger().debug('Logger started')

  // Called inside functions, so that the HTTP clients' modules load with the first request.
  sharedContext.bind.factory(sharedTypes.APIClient, () => apiFactory())
  sharedContext.bind.factory(sharedTypes.WebRequest, () => createWebRequest())

  onUncaughtFailures({
    uncaughtException(error) {
      Logger().debug('TralixApp uncaughtException', { error })
      handleException(error)
    },
    unhandledRejection(reason, p) {
      Logger().debug('TralixApp unhandledRejection', { reason, p })
      handleException(reason)
    },
  })
}
