import { collection } from 'firebase/firestore'
import { useMemo, useState } from 'react'
import { Logger } from '#/core/context/Logger'
import type { AppLogger } from '#/core/logging/createLogger'
import { useFBApp } from '#/core/session/useFBApp'
import { useUserSelectors } from '#/core/session/userContexts'
import { LabelsAPI } from './LabelsAPI'
import { useLabelsActions } from './labelsContexts'

/** The same service for as long as the seller stays; it keeps the logger that it was first given. */
export function useLabelsAPI(givenLogger: AppLogger = Logger()) {
  const [logger] = useState(() => givenLogger)
  const app = useFBApp()
  const userId = useUserSelectors().userId()
  const actions = useLabelsActions()

  return useMemo(() => {
    const labelsCollection = userId ? collection(app.firestore, 'users', userId, 'labels') : undefined
    return LabelsAPI({ labelsCollection, logger }, actions)
  }, [app, userId, logger, actions])
}
