import { useMemo, useState } from 'react'
import { useESClient } from '#/core/http/HTTPClientContext'
import type { AppLogger } from '#/core/logging/createLogger'
import { useFBApp } from '#/core/session/useFBApp'
import { requestCopy } from '#/item/operations/requestCopy'
import { InventoryAPI } from './InventoryAPI'
import { useInventoryActions } from './inventoryContexts'

/** The same service until the search key changes; it keeps the logger that it was first given. */
export function useInventoryAPI(givenLogger: AppLogger) {
  const [logger] = useState(() => givenLogger)
  const elastic = useESClient()
  const inventoryActions = useInventoryActions()
  const app = useFBApp()

  return useMemo(
    () =>
      InventoryAPI({
        elastic,
        logger,
        inventoryActions,
        copyItem: (item) => requestCopy(app.functions, item),
      }),
    [elastic, logger, inventoryActions, app],
  )
}
