import type { ExpoConfig } from 'expo/config'
import { version } from './package.json'

const config: ExpoConfig = {
  name: 'Tralix',
  slug: 'tralix',
  scheme: 'tralix',
  version,
  orientation: 'portrait',
  android: { package: 'com.tralix.app' },
  ios: { bundleIdentifier: 'com.tralix.app', supportsTablet: true },
  web: { output: 'single' },
  plugins: ['expo-secure-store', 'expo-splash-screen', 'expo-notifications', 'expo-image-picker'],
}

export default config
