import { renderHook } from '@testing-library/react-native'
import { useLoginCheck } from './useLoginCheck'

const mockGetUser = jest.fn()
jest.mock('#/marketplaces/connections/useConnectionsAPI', () => ({
  useConnectionsAPI: () => ({ getUser: mockGetUser }),
}))

test('a burst of cookie changes is checked once, and a last change also when the seller leaves', async () => {
  jest.useFakeTimers()
  const { result, unmount } = await renderHook(() => useLoginCheck('poshmark'))

  for (const quietMs of [1400, 1400, 1500]) {
    result.current()
    jest.advanceTimersByTime(quietMs)
  }
  expect(mockGetUser.mock.calls).toEqual([['poshmark']])

  result.current()
  await unmount()
  expect(mockGetUser).toHaveBeenCalledTimes(2)
})
