import {
  getPermissionsAsync,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
} from 'expo-notifications'

/** "blocked": only the phone's settings can grant it now. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked'

export interface NotificationPermission {
  read(): Promise<PermissionStatus>
  request(): Promise<PermissionStatus>
}

function toStatus({ granted, canAskAgain }: NotificationPermissionsStatus): PermissionStatus {
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

export const notificationPermission: NotificationPermission | undefined = {
  read: () => getPermissionsAsync().then(toStatus),
  request: () => requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } }).then(toStatus),
}
