import type { NotificationPermission } from './notificationPermission'

/** The browser build receives no push messages, so there is nothing to ask for. */
export const notificationPermission: NotificationPermission | undefined = undefined
