import { defineConfig } from '@playwright/test'
import browserTests from '../playwright.config'

// Fonts are drawn differently on each machine, so the pictures stay out of the repository and of `npm test`.
export default defineConfig(browserTests, {
  testDir: '.',
  testMatch: 'kit.pictures.ts',
  snapshotPathTemplate: '../.kit-pictures/{arg}{ext}',
  updateSnapshots: 'none',
  // The usual tolerance would let one pale colour pass for another.
  expect: { timeout: 5000, toHaveScreenshot: { threshold: 0.02 } },
  use: { contextOptions: { reducedMotion: 'reduce' } },
})
