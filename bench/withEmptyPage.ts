import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { LOCAL_HOST } from '#/core/settings/localAddress'
import { webExportServer } from '../backend/webExportServer'
import { WEB_EXPORT } from '../e2e/support/chromium'
import { exportForWeb } from './withBrowser'

const EMPTY_PAGE = 'bench/emptyPage'

/** Serves the production export of a page that holds one text input, at the address that `run` gets. */
export async function withEmptyPage<Result>(run: (address: string) => Promise<Result>): Promise<Result> {
  exportForWeb(EMPTY_PAGE)
  const { fetch } = webExportServer(`${EMPTY_PAGE}/${WEB_EXPORT}`)
  const server = serve({ fetch, hostname: LOCAL_HOST, port: 0 })
  await once(server, 'listening')
  return run(`http://${LOCAL_HOST}:${(server.address() as AddressInfo).port}`).finally(() => server.close())
}
