import * as Application from 'expo-application'
import { PACKAGE_VERSION } from '#/core/settings/buildSettings'

/** A browser has none of these values, and reading a native one may fail. */
function readOr(fallback: string, read: () => string | null): string {
  try {
    return read() ?? fallback
  } catch {
    return fallback
  }
}

export const getBuildNumber = () => readOr('unknown', () => Application.nativeBuildVersion)
export const getBundleId = () => readOr('unknown', () => Application.applicationId)
export const getAppVersion = () => readOr(PACKAGE_VERSION, () => Application.nativeApplicationVersion)
