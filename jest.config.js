const ES_MODULE_PACKAGES = [
  'react-native',
  '@react-native',
  '@react-navigation',
  'standard-navigation',
  'expo',
  '@expo',
  'firebase',
  '@firebase',
  '@shopify/flash-list',
  '@reduxjs/toolkit',
  'immer',
  'd3-',
  'lucide-react-native',
  'nitro-core',
]

const alias = { '^#/(.*)$': '<rootDir>/src/$1' }

const phone = {
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/jest/PhoneEnvironment.js',
  resolver: 'react-native-reanimated/jest/resolver.js',
  moduleNameMapper: alias,
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [
    `/node_modules/(?!(${ES_MODULE_PACKAGES.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/jest/nativeModules.ts'],
}

module.exports = {
  projects: [
    { ...phone, displayName: 'app', roots: ['<rootDir>/src'] },
    {
      displayName: 'backend',
      roots: ['<rootDir>/backend'],
      moduleNameMapper: alias,
      // Expo's Babel preset reads settings through a module of its own.
      transformIgnorePatterns: ['/node_modules/(?!expo/virtual)'],
    },
    {
      // The phone's build of the app's own code, against a running local back end.
      ...phone,
      displayName: 'integration',
      roots: ['<rootDir>/e2e/integration'],
      testEnvironment: '<rootDir>/jest/NetworkEnvironment.js',
      setupFiles: [...phone.setupFiles, '<rootDir>/jest/network.ts', '<rootDir>/jest/deviceTransfer.ts'],
      globalSetup: '<rootDir>/jest/startBackend.ts',
      globalTeardown: '<rootDir>/jest/stopBackend.ts',
    },
  ],
  testTimeout: 30_000,
  // A worker that has grown further may need longer to end than Jest allows, and is then reported as hanging.
  workerIdleMemoryLimit: '200MB',
}
