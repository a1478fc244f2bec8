/*
 * Runs the real start-up, then throws an error at React Native's global handler to see it logged
 * and passed on for reporting.
 */
import { APIClient } from '#/core/context/APIClient'
import { recordLogs } from '#/core/logging/recordLogs.testing'
import { startUp } from './startUp'

test('after the start-up there is one web API client, and an uncaught error is reported', () => {
  startUp()
  const logs = recordLogs()

  ErrorUtils.getGlobalHandler()(new Error('Nobody caught this'), true)

  // `toBe` compares identity, so the factory's binding has to hand out the same client twice.
  expect(APIClient()).toBe(APIClient())
  expect(logs).toMatchObject([
    { type: 'debug', message: 'TralixApp uncaughtException' },
    { type: 'exception', message: 'Nobody caught this' },
  ])
})
