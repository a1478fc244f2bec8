import { LogBox } from 'react-native'
import { Logger } from '#/core/context/Logger'
import { sharedContext, sharedTypes } from '#/core/context/sharedContext'
import { handleException } from '#/core/errors/handleException'
import { loadDataClients } from '#/core/firebase/loadDataClients'
import { apiFactory } from '#/core/http/apiFactory'
import { getLogger } from '#/core/logging/getLogger'
import { remembersProfile } from '#/core/session/account/rememberedProfile'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { createWebRequest } from '#/marketplaces/requests/createWebRequest'
import { onUncaughtFailures } from './onUncaughtFailures'
import { signedInPart } from './signedInPart'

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

  // These need not wait for the account to be confirmed. Whoever needs one asks again, and meets its failure.
  if (remembersProfile(getDefaultStorage())) Promise.allSettled([loadDataClients(), signedInPart.load()])
}
