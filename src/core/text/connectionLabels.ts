/**
 * Turns connection and extension states into the texts a user reads; an absent or unlisted
 * connection status gives "Connect".
 */
const CONNECTION_BUTTON_LABELS = new Map([
  ['loading', 'Reconnecting'],
  ['connected', 'Reconnect'],
  ['expired', 'Reconnect'],
])

export const mapStatusToConnectionButtonMessage = (status?: string) =>
  CONNECTION_BUTTON_LABELS.get(status ?? '') ?? 'Connect'

export const EXTENSION_STATUS_LABEL = {
  connected: 'Installed',
  connecting: 'Installing...',
  error: 'Happened an error',
  idle: 'Not installed',
  notInstalled: 'Not installed',
  outOfDate: 'Out of date',
} as const

/**
 * The default covers a missing state, the fallback a value that is outside the table at run time,
 * such as null.
 */
export const getExtensionStatusNormalized = (state: keyof typeof EXTENSION_STATUS_LABEL = 'notInstalled') =>
  EXTENSION_STATUS_LABEL[state] ?? EXTENSION_STATUS_LABEL.notInstalled
