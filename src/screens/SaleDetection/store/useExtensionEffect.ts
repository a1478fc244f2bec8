import { collection, limit, onSnapshot, orderBy, query } from 'firebase/firestore'
import { useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { useFBApp } from '#/core/session/useFBApp'
import { useUserState } from '#/core/session/userContexts'
import { DEVICE_ACTIVE_MS, type DevicePresence } from '#/model/saleDetection'
import { useSaleDetectionActions, useSaleDetectionState } from './saleDetectionContexts'
import { activeUntil } from './saleDetectionSelectors'

/** Follows the newest report of the seller's computers. */
export function useExtensionEffect() {
  const { firestore } = useFBApp()
  const uid = useUserState().user?.uid
  const { setDeviceInfo, forgetDevice } = useSaleDetectionActions()
  const until = activeUntil(useSaleDetectionState().lastActiveDevice)

  useEffect(() => {
    if (!uid) return
    return onSnapshot(
      query(
        collection(firestore, `users/${uid}/devices`),
        orderBy('lastPresenceEventDate', 'desc'),
        limit(1),
      ),
      ({ docs: [newest] }) => newest && setDeviceInfo(newest.data() as DevicePresence),
      // Signing out makes the database refuse every open listener.
      ({ code }) => Logger().info('The presence listener has ended', { code }),
    )
  }, [firestore, uid, setDeviceInfo])

  // Nothing tells of a computer that has stopped. Its clock may be ahead of this one.
  useEffect(() => {
    if (!until) return
    const timer = setTimeout(() => forgetDevice(), Math.min(until - Date.now(), DEVICE_ACTIVE_MS))
    return () => clearTimeout(timer)
  }, [until, forgetDevice])
}
