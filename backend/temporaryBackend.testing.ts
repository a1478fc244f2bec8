import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { Backend } from './Backend'
import { randomId } from './randomId'
import type { Region } from './Seller'
import { SITES } from './sites/sites'

/** For the top of a Jest file: an empty back end without ports. Ask its servers with Hono's `request`. */
export function temporaryBackend() {
  const folder = mkdtempSync(path.join(tmpdir(), 'tralix-'))
  afterAll(() => rmSync(folder, { recursive: true, force: true }))
  const backend = new Backend(folder, SITES)

  function newSeller(region: Region = 'us') {
    const account = backend.accounts.create(region, {
      email: `${randomId()}@tralix.test`,
      password: randomId(),
    })
    return { ...account, headers: { Authorization: `Bearer ${backend.accounts.issueIdToken(account)}` } }
  }

  return { backend, newSeller }
}
