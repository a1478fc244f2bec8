/*
 * Lets a write hang for the full time limit under fake timers and expects `handleException` to
 * turn it into a retryable network failure.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { awaitWrite } from './awaitWrite'

jest.useFakeTimers()

test('a write that never ends becomes a network failure', async () => {
  // The handler is attached before the clock moves, so the rejection is never unhandled.
  const outcome = awaitWrite(new Promise(() => {})).catch(handleException)
  await jest.advanceTimersByTimeAsync(15_000)
  expect(await outcome).toMatchObject({ message: errorMessagesDict.networkError, allowRetry: true })
})
