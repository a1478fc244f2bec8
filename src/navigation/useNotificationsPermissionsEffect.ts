/*
 * Asks for the notification permission and keeps the last known status in storage. A check runs
 * when the user object changes and when the app becomes active again. With nothing stored it asks;
 * otherwise it merely reads, and reports a status that differs from the stored one.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import { notificationPermission, type PermissionStatus } from '#/core/device/notificationPermission'
import { handleException } from '#/core/errors/handleException'
import { useAppStateChange } from '#/core/hooks/useAppStateChange'
import { useUserSelectors } from '#/core/session/userContexts'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'

const STATUS_KEY = DEFAULT_STORAGE_KEYS.NOTIFICATIONS_PERMISSION_STATUS

/** Asks a signed-in seller once for leave to send notifications, and reports when the answer changes. */
export function useNotificationsPermissionsEffect(): void {
  const user = useUserSelectors().userDetails()
  const analytics = useProductAnalytics()
  // A ref takes effect at once, before any redraw, so a second trigger cannot put the question
  // twice.
  const checking = useRef(false)

  function report(uid: string, status: PermissionStatus) {
    const granted = status === 'granted'
    // From here on checks read instead of asking.
    getDefaultStorage().set(STATUS_KEY, status)
    analytics.identify(uid, { notification_permission_enabled: granted })
    analytics.track(`Push Notifications Permission ${granted ? 'Granted' : 'Denied'}`)
    Logger().info(`User ${granted ? 'granted' : 'denied'} push notifications permissions`)
  }

  async function check() {
    if (!notificationPermission || !user?.uid || checking.current) return
    checking.current = true
    try {
      const stored = getDefaultStorage().getString(STATUS_KEY)
      if (!stored) Logger().info('Push notifications permission requested')
      const status = await (stored ? notificationPermission.read() : notificationPermission.request())
      // Stored "granted" and read "blocked" gives a report of denial; "granted" twice gives none.
      if (status !== stored) report(user.uid, status)
    } catch (error) {
      handleException(error)
    } finally {
      // Released after a failure too, or no later check would run. A failed request stores
      // nothing, so the next check asks again.
      checking.current = false
    }
  }

  // Sees the latest user and analytics without making them reasons to run the effect.
  const onUserChange = useEffectEvent(check)
  useEffect(() => {
    if (user) onUserChange()
  }, [user])

  useAppStateChange((to, from) => {
    if (to === 'active' && (from === 'background' || from === 'inactive')) check()
  })
}
