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
  // Code that two lazily loaded parts share gets a file of its own, not one that the first screen waits for.
  experiments: { chunking: { mode: 'granular' } },
  plugins: ['expo-secure-store', 'expo-splash-screen', 'expo-notifications', 'expo-image-picker'],
}

export default config
