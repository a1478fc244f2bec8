/*
 * Turns the build's environment variables into constants once, when the module loads, so a bad
 * environment name stops the app at start.
 */
import { version } from '../../../package.json'
import { localAddress } from './localAddress'

const ENVIRONMENTS = ['local', 'dev', 'staging', 'prod'] as const
export type AppEnvironment = (typeof ENVIRONMENTS)[number]

/**
 * The match is exact: an unset or empty variable has already become "local", while "production"
 * throws.
 */
function readEnvironment(name: string): AppEnvironment {
  const environment = ENVIRONMENTS.find((known) => known === name)
  if (!environment) throw new Error(`EXPO_PUBLIC_APP_ENV must be one of ${ENVIRONMENTS.join(', ')}`)
  return environment
}

// The bundler inlines a setting only where it is spelled out as `process.env.EXPO_PUBLIC_…`.
export const APP_ENV = readEnvironment(process.env.EXPO_PUBLIC_APP_ENV || 'local')
export const IS_PROD_ENV = APP_ENV === 'prod'
export const IS_LOCAL_ENV = APP_ENV === 'local'
export const IS_TEST_ENV = process.env.NODE_ENV === 'test'

export const PACKAGE_VERSION = version
/** The build's release tag. */
export const APP_VERSION = process.env.EXPO_PUBLIC_APP_VERSION ?? `mobile@v${version}-pre0`

/**
 * Only the exact text "true" counts; "1" or "TRUE" leaves the tools on.
 */
export const DISABLE_EXTERNAL_LOGGING_TOOLS =
  process.env.EXPO_PUBLIC_DISABLE_EXTERNAL_LOGGING_TOOLS === 'true'

export const WEB_API_BASE_URL = process.env.EXPO_PUBLIC_WEB_API_BASE_URL ?? localAddress('webApi')

export const elasticIndexPrefix = process.env.EXPO_PUBLIC_SEARCH_INDEX_PREFIX ?? 'prod'
