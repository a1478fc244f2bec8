/*
 * Exports the web app, then runs Playwright with this script's own arguments. Without a Chromium
 * it only says so, which counts as a failure under CI alone.
 */
import { execSync, spawnSync } from 'node:child_process'
import { findChromium } from '../e2e/support/chromium'

if (findChromium()) {
  execSync('npm run --silent export:web', { stdio: ['ignore', 'ignore', 'inherit'] })
  const playwright = [require.resolve('@playwright/test/cli'), 'test', ...process.argv.slice(2)]
  // A run ended by a signal has no status, and counts as failed.
  process.exitCode = spawnSync(process.execPath, playwright, { stdio: 'inherit' }).status ?? 1
} else {
  console.log('No Chromium found: the browser tests did not run. Install it, or name it in CHROMIUM.')
  if (process.env.CI) process.exitCode = 1
}
