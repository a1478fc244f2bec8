/*
 * Deletes the local data folder. The port check comes first and throws, so the data of a running
 * back end stays; a missing folder is no error.
 */
import { rmSync } from 'node:fs'
import { dataFolder } from '../backend/dataFolder'
import { requireFreePorts } from './requireFreePorts'

async function main() {
  await requireFreePorts('Is Tralix still running? Stop it before you delete its data.')
  rmSync(dataFolder, { recursive: true, force: true })
  console.log('The local data is gone. The next start loads the demo seller anew.')
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
