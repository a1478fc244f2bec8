// Runs before anything is installed, on whatever Node.js the machine has: plain JavaScript, no packages.
import { spawnSync } from 'node:child_process'
import { statSync } from 'node:fs'

const modified = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0

if (modified('node_modules/.package-lock.json') < modified('package-lock.json')) {
  console.log('Installing packages…')
  // The engine warnings are about the machine's Node.js; the scripts run on the one installed here.
  const { status } = spawnSync('npm ci --no-audit --no-fund --loglevel=error', {
    shell: true,
    stdio: 'inherit',
  })
  process.exit(status ?? 1)
}
