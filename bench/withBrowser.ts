import { execSync } from 'node:child_process'
import { type Browser, type BrowserContextOptions, chromium, type Page } from '@playwright/test'
import { BackendProcess } from '../backend/BackendProcess'
import { launchOptions, PHONE, WEB_EXPORT } from '../e2e/support/chromium'
import { type Backend, describeBackend } from '../e2e/support/test'
import { testBasePort } from '../e2e/support/testBasePort'

export interface BrowserBench {
  /** The same record that browser tests get, so the steps of `e2e/support` work here too. */
  backend: Backend
  /** Runs `work` in a phone-sized page with empty caches and storage. */
  inNewPage<Result>(work: (page: Page) => Promise<Result>, options?: BrowserContextOptions): Promise<Result>
}

let isAppExported = false

export function exportForWeb(project: string): void {
  execSync(`expo export --platform web --output-dir ${WEB_EXPORT}`, {
    cwd: project,
    stdio: ['ignore', 'ignore', 'inherit'],
  })
}

/** Serves the app's production export from a back end of its own, and opens Chromium on it. */
export async function withBrowser<Result>(run: (bench: BrowserBench) => Promise<Result>): Promise<Result> {
  if (!isAppExported) exportForWeb('.')
  isAppExported = true

  const basePort = testBasePort(0)
  const process = new BackendProcess({ basePort, webExport: WEB_EXPORT })
  const backend = describeBackend(process, basePort)
  let browser: Browser | undefined
  try {
    await process.start()
    const opened = await chromium.launch(launchOptions)
    browser = opened
    return await run({
      backend,
      async inNewPage(work, options) {
        const context = await opened.newContext({
          viewport: PHONE,
          baseURL: backend.address('app'),
          ...options,
        })
        return work(await context.newPage()).finally(() => context.close())
      },
    })
  } finally {
    await browser?.close()
    await process.dispose()
  }
}
