/*
 * Describes each outside service by address and key. A given address wins; otherwise a local build
 * gets a path on the local back end, and any other build an empty address.
 */
import { IS_LOCAL_ENV, IS_TEST_ENV } from './buildSettings'
import { localAddress } from './localAddress'

export interface OutsideService {
  /** Empty where the service is not used. */
  address: string
  /** Names the project at the service. */
  key: string
}

/**
 * Test runs count as having no back end, so by default they get empty addresses.
 */
const hasLocalBackend = IS_LOCAL_ENV && !IS_TEST_ENV

function service(name: string, address: string | undefined, key = ''): OutsideService {
  return { address: address ?? (hasLocalBackend ? `${localAddress('services')}/${name}` : ''), key }
}

export const outsideServices = {
  logs: service('logs', process.env.EXPO_PUBLIC_LOGS_URL, process.env.EXPO_PUBLIC_MONITORING_TOKEN),
  monitoring: service(
    'monitoring',
    process.env.EXPO_PUBLIC_MONITORING_URL,
    process.env.EXPO_PUBLIC_MONITORING_TOKEN,
  ),
  analytics: service(
    'analytics',
    process.env.EXPO_PUBLIC_ANALYTICS_URL,
    process.env.EXPO_PUBLIC_ANALYTICS_WRITE_KEY,
  ),
  flags: service('flags', process.env.EXPO_PUBLIC_FLAGS_URL, process.env.EXPO_PUBLIC_FLAGS_KEY),
  chat: service('chat', process.env.EXPO_PUBLIC_CHAT_URL, process.env.EXPO_PUBLIC_CHAT_KEY),
  surveys: service('surveys', process.env.EXPO_PUBLIC_SURVEYS_URL, process.env.EXPO_PUBLIC_SURVEY_PROJECT_ID),
}
