import { spawn } from 'node:child_process'
import { createInterface } from 'node:readline'
import { basePort } from '#/core/settings/basePort'
import { localAddress } from '#/core/settings/localAddress'
import { BackendProcess } from '../backend/BackendProcess'
import { dataFolder } from '../backend/dataFolder'
import { DEMO_SELLER, DEMO_SHOP } from '../backend/demo/demoSeller'
import { requireFreePorts } from './requireFreePorts'

/** The app's running commentary would push the log-in out of view. Its console and the back end have it. */
const CHATTER = /^(\w+ )? ?(DEBUG|INFO|LOG) |^Web Bundled |^Waiting on |^Logs for your project|Expo Router\.$/

const WELCOME = `
  Tralix     ${localAddress('app')}
  Log in     ${DEMO_SELLER.email} / ${DEMO_SELLER.password} (United States)
  Her shop   at every marketplace's log-in: ${DEMO_SHOP}, with any password
  Try it     list the sundress, or take the tour in README.md
  Back end   ${localAddress('services')} (events, logs, flags, her computer)
  Phone      npm run android, in a second terminal
  Stop       Ctrl-C
`

async function main() {
  await requireFreePorts(
    `Is Tralix already running? To use other ports: TRALIX_PORT=${basePort + 100} npm start`,
  )
  const backend = new BackendProcess({ basePort, dataFolder })
  await backend.start()

  // Without a terminal of its own, Expo also offers no QR code for Expo Go, which cannot run this app.
  const bundler = spawn(
    process.execPath,
    [require.resolve('expo/bin/cli'), 'start', '--localhost', '--port', String(basePort)],
    {
      stdio: ['ignore', 'pipe', 'inherit'],
      // Headless, it does not download a debugger that only its own terminal could open.
      env: {
        EXPO_OFFLINE: '1',
        EXPO_UNSTABLE_HEADLESS: '1',
        ...process.env,
        EXPO_PUBLIC_TRALIX_PORT: String(basePort),
        FORCE_COLOR: '0',
      },
    },
  )
  bundler.once('exit', (code) => backend.stop().then(() => process.exit(code ?? 0)))
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => bundler.kill(signal))

  createInterface(bundler.stdout).on('line', (line) => line && !CHATTER.test(line) && console.log(line))

  await untilAnswering(`${localAddress('app')}/status`)
  console.log('Compiling the app. The first time, this takes a minute.')
  // The bundler reports its own failures.
  await compileAhead().catch(() => {})
  console.log(WELCOME)
}

async function untilAnswering(address: string) {
  while (!(await fetch(address).catch(() => undefined))?.ok) {
    await new Promise((resolve) => setTimeout(resolve, 250))
  }
}

/** Compiles the log-in and the signed-in screens, which a browser would wait for on a white page. */
async function compileAhead() {
  const page = await (await fetch(localAddress('app'))).text()
  const [entry = ''] = page.match(/(?<=src=")[^"]+\.bundle[^"]*/) ?? []
  for (const bundle of [entry, entry.replace('lazy=true', 'lazy=false')]) {
    await (await fetch(localAddress('app') + bundle)).arrayBuffer()
  }
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
