import { localPorts } from '#/core/settings/localPorts'
import { BackendProcess } from '../../../backend/BackendProcess'
import { controlsAt } from '../../support/controls'
import { testBasePort } from '../../support/testBasePort'

/** For the top of a file whose tests stop their back end, and so cannot use the shared one. */
export function ownBackend() {
  const basePort = testBasePort(Number(process.env.JEST_WORKER_ID))
  const ports = localPorts(basePort)
  const backend = new BackendProcess({ basePort })
  beforeAll(() => backend.start())
  afterAll(() => backend.dispose())
  return { process: backend, ports, controls: controlsAt(`http://127.0.0.1:${ports.webApi}`) }
}
