import { type PropsWithChildren, useEffect } from 'react'
import { monitoring } from '#/core/services/monitoring'
import { APP_ENV, APP_VERSION } from '#/core/settings/buildSettings'

/** Starts the monitoring of this run of the app. */
export function DataDogWrapper({ children }: PropsWithChildren) {
  useEffect(() => monitoring.start({ service: 'mobile', env: APP_ENV, version: APP_VERSION }), [])
  return children
}
