import { rmSync } from 'node:fs'
import { dataFolder } from '../backend/dataFolder'

rmSync(dataFolder, { recursive: true, force: true })
console.log('The local data is gone. The next start loads the demo seller anew.')
