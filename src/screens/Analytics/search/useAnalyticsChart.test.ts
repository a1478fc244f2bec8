/*
 * Runs useAnalyticsChart inside the real AnalyticsProvider, with the search client, the key status
 * and the key retry mocked. Posts stay pending in mockRequests until a test answers them by index,
 * so answers can come late, out of order or not at all. openSummary empties that list before it
 * renders, which makes request 0 the first post of each test.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AnalyticsProvider, useAnalyticsActions } from '../store/analyticsStore'
import { useAnalyticsChart } from './useAnalyticsChart'

/**
 * The mock prefix matters: jest lifts the jest.mock calls above these declarations and accepts
 * outer variables in their factories when they are named this way.
 */
let mockKey: 'loading' | 'error' | 'loaded'
const mockRetryKey = jest.fn()
const mockRequests: ((answer: { data: object }) => void)[] = []
const mockClient = {
  post: (_path: string, _body: unknown, { timeout }: { timeout?: number } = {}) =>
    new Promise((resolve, reject) => {
      mockRequests.push(resolve)
      // Without a timeout from the caller the promise would hang for good, so the test of a
      // hanging search also proves that one is passed. A rejection after an answer has no effect,
      // as the promise is settled by then.
      if (timeout) setTimeout(reject, timeout, new Error('No answer'))
    }),
}

jest.mock('#/core/http/HTTPClientContext', () => ({
  useESClient: () => (mockKey === 'loaded' ? mockClient : undefined),
}))
jest.mock('#/core/session/userContexts', () => ({
  useUserSelectors: () => ({ userAuthKeys: () => ({ status: mockKey }) }),
}))
jest.mock('#/core/search/useRetrySearchKey', () => ({ useRetrySearchKey: () => mockRetryKey }))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const sum = (value: number) => ({ aggregations: { TOTAL: { value } } })
/**
 * One response for each query of getComparisonQueries.
 */
const sixSums = (value: number) => Array(6).fill(sum(value))
const answer = (request: number, responses: object[]) =>
  act(async () => mockRequests[request]?.({ data: { responses } }))

function openSummary(key: typeof mockKey) {
  mockKey = key
  mockRequests.length = 0
  const useSummary = () => ({
    ...useAnalyticsChart((api, filters) => api.getComparisonData(filters)),
    actions: useAnalyticsActions(),
  })
  return renderHook(useSummary, { wrapper: AnalyticsProvider })
}

it('waits for the search key, offers to ask for it again, and loads when it has come', async () => {
  const { result, rerender } = await openSummary('loading')
  expect(result.current.status).toBe('idle')

  mockKey = 'error'
  await rerender({})
  expect(result.current.status).toBe('error')
  result.current.reload()
  expect(mockRetryKey).toHaveBeenCalled()

  mockKey = 'loaded'
  await rerender({})
  await answer(0, sixSums(4))
  expect(result.current.chartData?.soldItems.current).toBe(4)
})

it('never shows the figures of earlier filters, whichever answer comes last', async () => {
  const { result } = await openSummary('loaded')
  await answer(0, sixSums(1))
  await act(() => result.current.actions.setDefaultDateRange('yearToDate'))
  expect(result.current.chartData).toBeUndefined()

  await act(() => result.current.actions.setLabels(['vintage']))
  // Request 2 belongs to the newest filters and request 1 to those before the label was set.
  // Answering 1 last gives its outdated 2 the chance to replace the 3.
  await answer(2, sixSums(3))
  await answer(1, sixSums(2))
  expect(result.current.chartData?.soldItems.current).toBe(3)
})

it('fails when one of several answers is an error, instead of showing a zero', async () => {
  const { result } = await openSummary('loaded')
  // Index 3 is the current period of the listed items. The post itself succeeds; only this one
  // response inside it carries an error.
  await answer(0, sixSums(1).with(3, { error: { reason: 'A shard is down' } }))
  expect(result.current.status).toBe('error')
})

it('gives up a search that hangs, and loads when it is asked again', async () => {
  const { result } = await openSummary('loaded')
  await act(() => jest.advanceTimersByTimeAsync(30_000))
  expect(result.current.status).toBe('error')

  await act(() => result.current.reload())
  await answer(1, sixSums(2))
  expect(result.current.chartData?.soldItems.current).toBe(2)
})
