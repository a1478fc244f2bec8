import { Logger } from '#/core/context/Logger'
import { outsideServices } from '#/core/settings/outsideServices'
import { createFlagClient, type FlagClient } from './createFlagClient'

/** How long anything waits for the flags before it goes on without them. */
const FLAGS_TIMEOUT_MS = 5000

let client: FlagClient | undefined

export function getInstance(): FlagClient {
  if (!client) {
    client = createFlagClient(outsideServices.flags, Logger().extend('optimizely'))
    const logger = Logger().extend('optimizelyStatus')
    client
      .onReady({ timeout: FLAGS_TIMEOUT_MS })
      .then(({ reason, success }) => logger.info('Optimizely load result', { reason, success }))
  }
  return client
}

/** The codes that are on for the bound user, once they are known or the wait has run out. */
export async function awaitEnabledFeatures(): Promise<string[]> {
  await getInstance().onReady({ timeout: FLAGS_TIMEOUT_MS })
  return getInstance().getEnabledFeatures()
}
