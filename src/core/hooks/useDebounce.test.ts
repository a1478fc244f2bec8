/*
 * Checks the default delay of 100 ms on fake time, with a new record made on every render.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useDebounce } from './useDebounce'

test('settles after the last change, and not for a new record of the same content', async () => {
  jest.useFakeTimers()
  const { result, rerender } = await renderHook((search: string) => useDebounce({ search }), {
    initialProps: 'a',
  })
  async function type(search: string, pause: number) {
    await rerender(search)
    await act(() => jest.advanceTimersByTime(pause))
  }

  // 198 ms pass in all, but the second change clears the first timer, so neither text rests long
  // enough.
  await type('ab', 99)
  await type('abc', 99)
  expect(result.current).toEqual({ search: 'a' })

  await type('abc', 100)
  const settled = result.current
  expect(settled).toEqual({ search: 'abc' })

  await type('abc', 100)
  // toBe compares identity: equal content must keep the old record.
  expect(result.current).toBe(settled)
})
