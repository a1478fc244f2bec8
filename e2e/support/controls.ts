import { CONTROLS_PATH, decodeValues, encodeValues } from '../../backend/controls/controlProtocol'
import type { Controls } from '../../backend/controls/createControls'
import { localAddress } from '../../src/core/settings/localAddress'

export type RemoteControls = {
  [Name in keyof Controls]: (
    ...values: Parameters<Controls[Name]>
  ) => Promise<Awaited<ReturnType<Controls[Name]>>>
}

export type TestSeller = ReturnType<Controls['createSeller']>

/** The controls of the back end whose web API has this address. A browser test has them as `backend.controls`. */
export function controlsAt(address: string): RemoteControls {
  async function call(name: string, values: unknown[]) {
    const response = await fetch(`${address}${CONTROLS_PATH}/${name}`, {
      method: 'POST',
      body: encodeValues(values),
    })
    const text = await response.text()
    if (!response.ok) throw new Error(`${name} failed: ${text}`)
    return decodeValues(text)[0]
  }

  return new Proxy({} as RemoteControls, {
    // With a `then`, whoever awaits the controls would take them for a promise.
    get: (_, name) => (name === 'then' ? undefined : (...values: unknown[]) => call(String(name), values)),
  })
}

/** The controls of the integration tests' back end. */
export const controls = controlsAt(localAddress('webApi'))
