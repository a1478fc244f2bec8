/*
 * Tests what reaches the transports: records get past one that throws, a root and a derived logger
 * read their traces at different times, and the console shortens long messages.
 */
import { consoleTransport } from './consoleTransport'
import { createLogger, type LogRecord } from './createLogger'

afterEach(() => jest.restoreAllMocks())

test('records pass a failing transport, with live traces at the root and those of its making below', () => {
  const records: LogRecord[] = []
  const failing = () => {
    throw new Error('Out of order')
  }
  const traces = { userUid: '' }
  // The failing transport stands first, so a record in the list proves that the loop went on after
  // the throw.
  const root = createLogger({ transports: [() => failing, () => (record) => records.push(record)] }, traces)
  // The empty name is dropped, which gives 'item/save' and not 'item//save'.
  const area = root.extend('item').extend('').extend('save')

  // Changed after `area` was made: the root still reads this object, while `area` keeps its copy
  // with the empty value.
  traces.userUid = 'u1'
  root.track('Opened')
  area.info('Saved', { cookieNames: ['sid'], hasToken: true })

  expect(records).toMatchObject([
    { message: 'Tracking: Opened', traces: { userUid: 'u1' } },
    { traces: { userUid: '', fn: 'item/save' }, ctx: { cookieNames: ['sid'], hasToken: true } },
  ])
})

test('the console cuts a message after 120 characters and keeps the whole beside it', () => {
  const info = jest.spyOn(console, 'info').mockImplementation()
  const logger = createLogger({ transports: [consoleTransport({ silent: false, showDebug: true })] }, {})
  const longest = 'x'.repeat(120)

  logger.info(longest)
  logger.info(`${longest}y`)

  expect(info.mock.calls).toEqual([
    [longest, { data: {} }],
    [`${longest}...`, { data: {}, msg: { message: `${longest}y` } }],
  ])
})
