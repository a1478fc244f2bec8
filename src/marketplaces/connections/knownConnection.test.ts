import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { knownConnection, setConnectionRepeat } from './knownConnection'
import { connectionActions as actions } from './store/connectionActions'

const marketplaceID = 'poshmark'
const error = handleException(new TralixError('No network'))

const EVENTS = {
  grants: () => actions.setGrantedMarketplaces({ grantedMarketplaces: { [marketplaceID]: true } }),
  noGrant: () => actions.setGrantedMarketplaces({ grantedMarketplaces: {} }),
  grantsFail: () => actions.grantsNotLoaded({ error }),
  check: () => actions.checkingMarketplaceConnection({ marketplaceID }),
  connected: () => actions.marketplaceConnected({ marketplaceID }),
  notConnected: () => actions.marketplaceNotConnected({ marketplaceID }),
  expired: () => actions.marketplaceConnectionExpired({ marketplace: marketplaceID }),
  fails: () => actions.marketplaceConnectionError({ marketplaceID, error }),
}
type Event = keyof typeof EVENTS

const settle = () => jest.advanceTimersByTimeAsync(0)

beforeEach(() => {
  jest.useFakeTimers()
  actions.reset()
})

test.each<[before: Event[], during: Event[], status: string, repeats: number]>([
  [['connected'], [], 'connected', 0],
  [['noGrant'], [], 'idle', 0],
  [['notConnected'], [], 'not-connected', 0],
  [['expired'], [], 'expired', 0],
  [[], ['grants', 'check', 'connected'], 'connected', 0],
  [[], ['noGrant'], 'idle', 0],
  [['grants', 'check'], ['notConnected'], 'not-connected', 0],
  [['expired', 'check'], ['connected'], 'connected', 0],
  [['grants', 'check'], ['fails', 'connected'], 'connected', 1],
  [['fails'], ['connected'], 'connected', 1],
  [['fails'], ['fails'], 'error', 1],
  [['grantsFail'], ['grants', 'connected'], 'connected', 1],
  [['grantsFail'], ['grantsFail'], 'idle', 1],
])(
  'after %j, two actions wait for %j alone: "%s", with %d repeats',
  async (before, during, status, repeats) => {
    const repeat = jest.fn(() => (before.includes('grantsFail') ? actions.loadingGrants() : EVENTS.check()))
    setConnectionRepeat(repeat)
    for (const event of before) EVENTS[event]()

    const ended = jest.fn()
    const actionsAtOnce = Promise.all([knownConnection(marketplaceID), knownConnection(marketplaceID)])
    void actionsAtOnce.then(ended)
    for (const event of during) {
      await settle()
      expect(ended).not.toHaveBeenCalled()
      EVENTS[event]()
    }
    await settle()

    expect(ended).toHaveBeenCalledWith([
      expect.objectContaining({ status }),
      expect.objectContaining({ status }),
    ])
    expect(repeat).toHaveBeenCalledTimes(repeats)
  },
)

test('nothing waits without end', async () => {
  const connection = knownConnection(marketplaceID)
  await jest.advanceTimersByTimeAsync(60_000)
  expect((await connection)?.status).toBe('idle')
})
