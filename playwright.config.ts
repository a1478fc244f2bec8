import { defineConfig } from '@playwright/test'
import { launchOptions, PHONE } from './e2e/support/chromium'

export default defineConfig({
  testDir: 'e2e',
  testIgnore: 'integration/**',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // A stall of a shared machine does not fail the run. A test that needed its second try is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  workers: process.env.TRALIX_TEST_WORKERS ? Number(process.env.TRALIX_TEST_WORKERS) : '50%',
  timeout: 90_000,
  expect: { timeout: 15_000 },
  reporter: 'list',
  use: { launchOptions, viewport: PHONE, actionTimeout: 15_000, screenshot: 'only-on-failure' },
})
