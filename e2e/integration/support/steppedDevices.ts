import { mapValues } from 'es-toolkit'
import { delay } from 'es-toolkit/promise/delay'
import * as firestore from 'firebase/firestore'
import { TralixError } from '#/core/errors/TralixError'
import type { ItemAPI } from '#/item/ItemAPI'
import type { ItemDependencies } from '#/item/ItemDependencies'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'

/** A request that is about to leave, or an answer that is about to arrive. */
interface Gate {
  device: string
  label: string
  pass(): void
  /** Absent for a mere pause. */
  fail?(): void
}

/** What every start of the app may share: it holds nothing of a device, or must be the same class for all. */
const SHARED = Object.fromEntries(
  [
    '#/core/context/Logger',
    '#/core/errors/TralixError',
    '#/core/errors/handleException',
    '#/core/session/localSession',
    '#/marketplaces/adapters/marketplaceHandlerRegistry',
    '#/marketplaces/connections/store/connectionState',
    '#/marketplaces/connections/userAgent',
    '#/marketplaces/errors',
    '#/marketplaces/requests/orNoAnswer',
    'es-toolkit',
    'firebase/functions',
    'react-native',
    'rxjs',
    'yup',
  ].map((name) => [name, jest.requireActual(name)]),
)

const offline = () => Object.assign(new Error('offline'), { code: 'unavailable' })

/**
 * Devices that run the app's own item operations against the local back end and sites, and stop at a gate
 * before and after everything that they do there. The test decides which gate opens next.
 */
export function steppedDevices(real: ItemDependencies) {
  let gates: Gate[] = []
  let busy = 0

  async function counted<Result>(work: Promise<Result>, by = 1): Promise<Result> {
    busy += by
    try {
      return await work
    } finally {
      busy -= by
    }
  }

  /** Neither stopped nor failed, but waited for. */
  const watched = <Service extends object>(service: Service) =>
    mapValues(service, (member: unknown) =>
      typeof member !== 'function'
        ? member
        : (...args: unknown[]) => {
            const result = member.apply(service, args)
            return typeof result?.then === 'function' ? counted(result) : result
          },
    ) as Service

  /** One start of the app: its modules are loaded anew, and only `storage` is left of the last. */
  function start(device: string, storage: Map<string, string>): ItemAPI {
    const stop = (label: string, failure?: () => Error) =>
      new Promise<void>((resolve, reject) => {
        const leave = (how: () => void) => () => {
          gates = gates.filter((other) => other !== gate)
          how()
        }
        const gate: Gate = {
          device,
          label,
          pass: leave(resolve),
          fail: failure && leave(() => reject(failure())),
        }
        gates.push(gate)
      })

    async function exchange<Result>(
      label: string,
      send: () => Promise<Result>,
      refusal: () => Error = offline,
      loss = refusal,
    ) {
      await stop(`request: ${label}`, refusal)
      const answer = await counted(send())
      await stop(`answer: ${label}`, loss)
      return answer
    }

    const runTransaction: typeof firestore.runTransaction = async (database, change, options) => {
      async function changeAndWait(transaction: firestore.Transaction) {
        const result = await change(transaction)
        await counted(stop('commit of a transaction', offline), -1)
        return result
      }
      const result = await counted(firestore.runTransaction(database, changeAndWait, options))
      await stop('answer: transaction', offline)
      return result
    }

    const modules = {
      ...SHARED,
      'firebase/firestore': {
        ...watched({ ...firestore }),
        FieldPath: firestore.FieldPath,
        Timestamp: firestore.Timestamp,
        runTransaction,
      },
      'es-toolkit/promise/delay': { delay: () => stop('end of a pause') },
      '#/core/firebase/awaitWrite': {
        awaitWrite: <Write>(write: Write) => write,
        WriteTimeoutError: class {},
      },
      '#/core/storage/getStorage': {
        getStorage: () => ({
          getAllKeys: () => [...storage.keys()],
          getString: (key: string) => storage.get(key),
          set: (key: string, value: string) => storage.set(key, value),
          remove: (key: string) => storage.delete(key),
        }),
      },
    }

    const handlers = mapValues(real.handlers, (handler, id) => {
      const asking = (action: 'list' | 'delist') => (args: never) =>
        exchange<unknown>(
          `${action} on ${id}`,
          () => handler[action](args),
          () => new TralixError('Refused'),
          () => new MarketplaceNoAnswerError(),
        )
      return { ...watched(handler), list: asking('list'), delist: asking('delist') }
    })
    const apiClient = {
      ...watched({ ...real.apiClient }),
      put: (url: string, body: object) => exchange(JSON.stringify(body), () => real.apiClient.put(url, body)),
    }
    return loadWith(modules)({ ...real, user: watched(real.user), handlers, apiClient } as ItemDependencies)
  }

  return {
    start,
    gates: () => gates,
    /** Whatever the device was doing never goes on. */
    cutOff(device: string) {
      gates = gates.filter((gate) => gate.device !== device)
    },
    /** Until all work has ended or stands at a gate. */
    async rest() {
      do await delay(2)
      while (busy > 0)
    },
  }
}

function loadWith(modules: Record<string, unknown>): typeof ItemAPI {
  let loaded: unknown
  for (const [name, exports] of Object.entries(modules)) jest.doMock(name, () => exports)
  jest.isolateModules(() => {
    loaded = require('#/item/ItemAPI').ItemAPI
  })
  for (const name of Object.keys(modules)) jest.dontMock(name)
  return loaded as typeof ItemAPI
}
