import type { ExpoConfig } from 'expo/config'
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins'
import { require as requireTypeScript } from 'tsx/cjs/api'
import { version } from './package.json'

const environment = process.env.EXPO_PUBLIC_APP_ENV || 'local'
const PICTURES = './src/assets/app'
const BLACK = '#141A21'

/** Every export and native build reads this file first, so a forgotten address never reaches a seller. */
function requireAddresses() {
  const { missingAddresses }: typeof import('./src/core/settings/missingAddresses') = requireTypeScript(
    './src/core/settings/missingAddresses',
    __filename,
  )
  const missing = missingAddresses(process.env)
  if (missing.length > 0) throw new Error(`A production build needs these settings:\n${missing.join('\n')}`)
}

/** The local back end has no TLS. Other builds keep the platforms' rules. */
function withCleartext(config: ExpoConfig): ExpoConfig {
  const NSAppTransportSecurity = {
    NSAllowsLocalNetworking: true,
    NSExceptionDomains: {
      localhost: { NSExceptionAllowsInsecureHTTPLoads: true, NSIncludesSubdomains: true },
    },
  }
  const ios = { ...config.ios, infoPlist: { ...config.ios?.infoPlist, NSAppTransportSecurity } }

  return withAndroidManifest({ ...config, ios }, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults)
    application.$['android:usesCleartextTraffic'] = 'true'
    return android
  })
}

const config: ExpoConfig = {
  name: 'Tralix',
  slug: 'tralix',
  scheme: 'tralix',
  version,
  orientation: 'portrait',
  icon: `${PICTURES}/icon.png`,
  android: {
    package: 'com.tralix.app',
    adaptiveIcon: { foregroundImage: `${PICTURES}/adaptiveIcon.png`, backgroundColor: BLACK },
    // Expo's template asks for it; the app draws over no other.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  ios: { bundleIdentifier: 'com.tralix.app', supportsTablet: true, userInterfaceStyle: 'automatic' },
  web: { output: 'single', favicon: `${PICTURES}/favicon.png` },
  // Code that two lazily loaded parts share gets a file of its own, not one that the first screen waits for.
  experiments: { chunking: { mode: 'granular' } },
  plugins: [
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: `${PICTURES}/splash.png`, imageWidth: 120, backgroundColor: '#FFFFFF' }],
    ['expo-notifications', { icon: `${PICTURES}/notificationIcon.png`, color: BLACK }],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Tralix uses the camera to take photos of the items you sell.',
        photosPermission: 'Tralix adds the photos you choose to the items you sell.',
        microphonePermission: false,
      },
    ],
  ],
}

if (environment === 'prod') requireAddresses()

export default environment === 'local' ? withCleartext(config) : config
