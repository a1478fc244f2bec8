// The seller's computer with the browser extension, which detects and delists where a session is needed.
import { DEVICE_ACTIVE_MS, type DevicePresence } from '#/model/saleDetection'
import type { Backend } from '../Backend'
import type { Seller } from '../Seller'
import { changeSetup, sellersWhose } from './DetectionSetup'
import { detectUnseen } from './unseenPurchases'

const DEVICE_ID = 'local-computer'
const REPORT_EVERY_MS = 60_000

function writePresence({ documents }: Backend, { uid, region }: Seller, lastPresenceEventDate: number) {
  const presence: DevicePresence = { deviceId: DEVICE_ID, version: '1.0.0', lastPresenceEventDate }
  documents[region].set(`users/${uid}/devices/${DEVICE_ID}`, presence)
}

function report(backend: Backend, seller: Seller) {
  writePresence(backend, seller, Date.now())
  changeSetup(backend, seller, { lastRun: Date.now() })
}

export function switchComputer(backend: Backend, seller: Seller, isComputerOn: boolean): void {
  backend.database.transaction(() => {
    changeSetup(backend, seller, { isComputerOn })
    // Dated back, so that whoever tries the app need not wait for it to miss the reports.
    if (!isComputerOn) return writePresence(backend, seller, Date.now() - DEVICE_ACTIVE_MS)

    report(backend, seller)
    detectUnseen(backend, seller)
  })
}

export function keepComputersReporting(backend: Backend): void {
  function reportAll() {
    for (const seller of sellersWhose(backend, ({ isComputerOn }) => isComputerOn)) report(backend, seller)
  }
  reportAll()
  setInterval(reportAll, REPORT_EVERY_MS).unref()
}
