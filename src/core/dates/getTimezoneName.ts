import { Logger } from '#/core/context/Logger'

/** The device's zone, such as "Europe/London". */
export function getTimezoneName(): string {
  try {
    return Intl.DateTimeFormat().resolvedOptions().timeZone
  } catch (error) {
    Logger().warn('Error getting user timezone. Defaulting to America/New_york', { error })
    return 'America/New_York'
  }
}
