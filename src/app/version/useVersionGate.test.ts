/*
 * Drives the hook with fake timers and a mocked read, to pin when the splash screen goes and when
 * the app locks. The installed version is fixed at 3.0.1.
 */
import { act, renderHook } from '@testing-library/react-native'
import { hide } from 'expo-splash-screen'
import { fetchMobileConstants } from './fetchMobileConstants'
import { useVersionGate } from './useVersionGate'

jest.useFakeTimers()
jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }))
jest.mock('expo-application', () => ({ nativeApplicationVersion: '3.0.1' }))
jest.mock('./fetchMobileConstants')

/**
 * The async variant also lets pending promises settle between timers, which the hook's chain of
 * awaits needs.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => jest.clearAllMocks())

test('a read that hangs does not keep the splash screen, and its late answer still counts', async () => {
  jest
    .mocked(fetchMobileConstants)
    .mockReturnValue(new Promise((resolve) => setTimeout(resolve, 60_000, { minRequiredVersion: '999.0.0' })))
  const { result } = await renderHook(useVersionGate)
  expect(hide).not.toHaveBeenCalled()

  // 5000 ms is past the 3000 ms limit, but far from the 60,000 ms that the read takes.
  await pass(5000)
  expect(hide).toHaveBeenCalled()
  expect(result.current).toBe(false)

  await pass(60_000)
  expect(result.current).toBe(true)
})

test('a read that fails hides the splash screen at once and locks nobody out', async () => {
  jest.mocked(fetchMobileConstants).mockRejectedValue(new Error('The client is offline'))
  const { result } = await renderHook(useVersionGate)

  // No time passes here, so it is the finished check that hides the splash screen, not the timer.
  await pass(0)
  expect(hide).toHaveBeenCalled()
  expect(result.current).toBe(false)
})
