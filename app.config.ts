import type { ExpoConfig } from 'expo/config'
import { AndroidConfig, withAndroidManifest, withMainApplication } from 'expo/config-plugins'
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

/**
 * Android's HTTP client repeats a request whose connection breaks before the answer, which can list an item
 * twice. It never repeats a "one-shot" body that has begun to leave, and still retries everything else.
 */
const SEND_POSTS_ONCE = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder(this).addInterceptor { chain ->
        val request = chain.request()
        val body = request.body
        if (request.method != "POST" || body == null) chain.proceed(request)
        else chain.proceed(request.newBuilder().post(object : okhttp3.RequestBody() {
          override fun isOneShot() = true
          override fun contentType() = body.contentType()
          override fun contentLength() = body.contentLength()
          override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
        }).build())
      }.build()
    }`

/** An emulator would ask for "10.0.2.2", which the bundler refuses: it admits loopback names alone. */
const BUNDLER_ON_LOOPBACK = `
    if (BuildConfig.DEBUG) com.facebook.react.packagerconnection.PackagerConnectionSettings(this).debugServerHost =
      "localhost:" + resources.getInteger(R.integer.react_native_dev_server_port)`

const ON_CREATE = 'super.onCreate()'

/** Has the Android app run these Kotlin statements before React Native starts. */
function withAndroidStartUp(config: ExpoConfig, statements: string[]): ExpoConfig {
  return withMainApplication(config, (android) => {
    const { contents } = android.modResults
    if (!contents.includes(ON_CREATE)) throw new Error(`MainApplication has no ${ON_CREATE}`)
    const missing = statements.filter((statement) => !contents.includes(statement))
    android.modResults.contents = contents.replace(ON_CREATE, ON_CREATE + missing.join(''))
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

export default environment === 'local'
  ? withAndroidStartUp(withCleartext(config), [SEND_POSTS_ONCE, BUNDLER_ON_LOOPBACK])
  : withAndroidStartUp(config, [SEND_POSTS_ONCE])
