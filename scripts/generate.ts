// `npm run generate -- 2500`, beside a running `npm start`, gives the demo seller that many generated items.
import { DEMO_SELLER } from '../backend/demo/demoSeller'
import { controls } from '../e2e/support/controls'

/**
 * Looks up the demo seller on the local back end and has it add generated items to their
 * inventory, 10,000 when no number is given. A count such as 0, 2.5 or "many" ends the run before
 * anything is asked of the back end.
 */
async function main() {
  const count = Number(process.argv[2] ?? 10_000)
  if (!Number.isInteger(count) || count < 1) throw new Error('Give the number of items as a whole number.')

  const seller = await controls.findSeller(DEMO_SELLER.email).catch(() => {
    throw new Error('The local back end does not answer. Run `npm start` first.')
  })
  if (!seller) throw new Error('The demo seller is gone. `npm run reset` brings them back.')

  await controls.addGeneratedInventory(seller, count)
  console.log(`${DEMO_SELLER.email} has ${count} generated items. Pull the inventory down to see them.`)
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
