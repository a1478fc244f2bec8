// Builds the app for the connected phone or emulator, beside a running `npm start`.
import { execFileSync } from 'node:child_process'
import { ports } from '#/core/settings/localAddress'

// The local back end listens on loopback alone; this makes the phone's own loopback lead there.
for (const port of Object.values(ports)) execFileSync('adb', ['reverse', `tcp:${port}`, `tcp:${port}`])

execFileSync(
  process.execPath,
  [require.resolve('expo/bin/cli'), 'run:android', '--port', String(ports.app)],
  {
    stdio: 'inherit',
  },
)
