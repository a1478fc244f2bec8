import { spawn } from 'node:child_process'
import { basePort } from '#/core/settings/basePort'
import { localAddress } from '#/core/settings/localAddress'
import { BackendProcess } from '../backend/BackendProcess'
import { dataFolder } from '../backend/dataFolder'
import { DEMO_SELLER } from '../backend/demo/demoSeller'

async function main() {
  const backend = new BackendProcess({ basePort, dataFolder })
  await backend.start()

  const bundler = spawn(
    process.execPath,
    [require.resolve('expo/bin/cli'), 'start', '--port', String(basePort)],
    {
      stdio: 'inherit',
      env: { EXPO_OFFLINE: '1', ...process.env, EXPO_PUBLIC_TRALIX_PORT: String(basePort) },
    },
  )
  bundler.once('exit', (code) => backend.stop().then(() => process.exit(code ?? 0)))
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => bundler.kill(signal))

  await untilAnswering(`${localAddress('app')}/status`)
  console.log(`
  Tralix     ${localAddress('app')}
  Log in     ${DEMO_SELLER.email} / ${DEMO_SELLER.password} (United States)
  Back end   ${localAddress('services')} (events, logs, flags)
  Phone      npm run android, in a second terminal
`)
}

async function untilAnswering(address: string) {
  while (!(await fetch(address).catch(() => undefined))?.ok) {
    await new Promise((resolve) => setTimeout(resolve, 250))
  }
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
