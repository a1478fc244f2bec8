import { test as base, expect } from '@playwright/test'
import { type LocalService, localPorts } from '#/core/settings/localPorts'
import { BackendProcess } from '../../backend/BackendProcess'
import { WEB_EXPORT } from './chromium'
import { controlsAt, type RemoteControls } from './controls'
import { testBasePort } from './testBasePort'

export interface Backend {
  process: BackendProcess
  controls: RemoteControls
  address(service: LocalService): string
  /** The origin of a marketplace's local site. Only the browser resolves it. */
  site(name: string): string
}

export function describeBackend(process: BackendProcess, basePort: number): Backend {
  const ports = localPorts(basePort)
  const address = (service: LocalService) => `http://127.0.0.1:${ports[service]}`
  return {
    process,
    controls: controlsAt(address('webApi')),
    address,
    site: (name) => `http://${name}.localhost:${ports.sites}`,
  }
}

/** Every worker has a back end of its own, which its tests share: each test brings its own seller. */
export const test = base.extend<{ noPageErrors: undefined }, { backend: Backend }>({
  backend: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's needs from this pattern
    async ({}, use, { parallelIndex }) => {
      const basePort = testBasePort(parallelIndex + 1)
      const process = new BackendProcess({ basePort, webExport: WEB_EXPORT })
      await process.start()
      await use(describeBackend(process, basePort))
      await process.dispose()
    },
    { scope: 'worker' },
  ],

  baseURL: ({ backend }, use) => use(backend.address('app')),

  noPageErrors: [
    async ({ context }, use) => {
      const errors: Error[] = []
      context.on('weberror', (webError) => errors.push(webError.error()))
      await use(undefined)
      expect(errors).toEqual([])
    },
    { auto: true },
  ],
})

export { expect }
