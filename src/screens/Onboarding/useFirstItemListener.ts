import { useFocusEffect } from '@react-navigation/native'
import { collection, limit, onSnapshot, query } from 'firebase/firestore'
import { useCallback, useState } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { handleException } from '#/core/errors/handleException'
import { useFBApp } from '#/core/session/useFBApp'
import { useUserSelectors } from '#/core/session/userContexts'
import { endFirstRun } from './onboardingStore'

/** The inventory may have been loaded while it was still empty. */
const FRESH_INVENTORY = {
  screen: 'Inventory',
  params: { screen: 'InventoryHome', params: { refresh: true } },
} as const

/**
 * Ends the first run as soon as the seller has an item, made here or on the web. It listens only while its
 * screen is in front, since `replace` takes the front one. True until the first answer is there.
 */
export function useFirstItemListener(): boolean {
  const { replace } = useAppNavigation()
  const { firestore } = useFBApp()
  const uid = useUserSelectors().userId()
  const [waiting, setWaiting] = useState(true)

  useFocusEffect(
    useCallback(() => {
      if (!uid) return
      return onSnapshot(
        query(collection(firestore, 'users', uid, 'items'), limit(1)),
        ({ empty }) => {
          if (empty) return setWaiting(false)
          endFirstRun()
          replace('AuthenticatedStack', FRESH_INVENTORY)
        },
        (error) => {
          handleException(error)
          setWaiting(false)
        },
      )
    }, [firestore, uid, replace]),
  )

  return waiting
}
