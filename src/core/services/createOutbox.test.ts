/*
 * Runs the outbox on fake timers against a service that fails once and then accepts.
 */
import { createOutbox } from './createOutbox'
import { postToService } from './postToService'

jest.useFakeTimers()
jest.mock('./postToService')

test('records outlast an outage and arrive once, in their order', async () => {
  const delivered: unknown[] = []
  jest
    .mocked(postToService)
    .mockRejectedValueOnce(new Error('offline'))
    .mockImplementation(async (_, body) => {
      delivered.push(...JSON.parse(body).records)
      return { status: 204 } as Response
    })
  const send = createOutbox({ address: 'https://logs.test', key: '' })

  send({ number: 1 })
  // The first post fails at 500 ms. Record 2 then joins record 1 in the queue, and both leave with
  // the retry ten seconds after the failure.
  await jest.advanceTimersByTimeAsync(1000)
  send({ number: 2 })
  await jest.runAllTimersAsync()

  expect(delivered).toMatchObject([{ number: 1 }, { number: 2 }])
})
