export const DEFAULT_STORAGE_KEYS = {
  /** The seller registered on this device and has not yet finished the first run. */
  NEW_USER: 'isNew',
  IN_APP_REVIEW_DONE: 'inAppReviewDone',
  INVENTORY_LIST_VIEW: 'inventoryListView',
  /** The open item was started from the welcome screen, to which its back button returns. */
  ITEM_FROM_WELCOME: 'item.fromWelcome',
  /** Followed by an item's identifier. */
  LAGGING_COPIES: 'item.laggingCopies',
  IMPORT_REMINDER_SENT: 'importReminderSent',
  NOTIFICATIONS_PERMISSION_STATUS: 'notificationsPermissionStatus',
  ONBOARDING_STATE: 'onboardingState',
  PROFILE: 'profile',
  /** Lives in the "region" store, so that it outlasts a log-out. */
  COUNTRY: 'user_country',
} as const
