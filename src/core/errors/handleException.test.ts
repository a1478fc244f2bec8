/*
 * Feeds thrown values of many kinds to `handleException` and checks two results: the object a
 * screen gets and the records written on the way. The tables go from failures that are explained
 * and only warn, to those that alert and get an error code, to values seeded with the word SECRET
 * that must not come out again. `logs` is shared by the tests and replaced before each one, so a
 * test can compare the exact order of its own records.
 */
import { AxiosError, AxiosHeaders } from 'axios'
import { FirebaseError } from 'firebase/app'
import { object, string } from 'yup'
import { Logger } from '#/core/context/Logger'
import type { LogRecord } from '#/core/logging/createLogger'
import { recordLogs } from '#/core/logging/recordLogs.testing'
import { errorMessagesDict } from './errorMessagesDict'
import { handleException } from './handleException'
import { MixedError } from './MixedError'
import { TralixError } from './TralixError'

const { unhandled, networkError, getInTouch } = errorMessagesDict

/**
 * The numbered secrets sit in different places, from the query and the headers to the body, the
 * request object and the answer's cookie, so a leak shows where it came from. Without `answer` the
 * error has no `response`, which stands for a request that was never answered.
 */
function httpError(answer?: { status: number; data: unknown }) {
  const config = {
    method: 'post',
    url: '/api/login?ticket=SECRET-1',
    headers: new AxiosHeaders({
      Authorization: 'Bearer SECRET-2',
      Cookie: 'sid=SECRET-3',
      'X-Unforeseen': 'SECRET-4',
    }),
    data: 'pw=SECRET-5',
  }
  const response = answer && {
    ...answer,
    statusText: '',
    config,
    headers: { 'set-cookie': ['sid=SECRET-6'] },
  }
  return new AxiosError('Request failed', 'ERR_BAD_REQUEST', config, { sent: 'SECRET-7' }, response)
}

function validationError() {
  try {
    // The eight characters of this password miss the minimum of 20, so the call throws. Yup keeps
    // the refused input on its error, which makes the error itself a carrier of the secret.
    object({ password: string().min(20, 'Too short') }).validateSync({ password: 'SECRET-8' })
  } catch (error) {
    return error
  }
}

let logs: LogRecord[]
/**
 * Reads `logs` at the time of the call, after `beforeEach` has replaced it. Debug records are left
 * out because `parseException` may add one for a `TralixError`, and that is not a report.
 */
const reports = () => logs.map(({ type }) => type).filter((type) => type !== 'debug')

beforeEach(() => {
  logs = recordLogs()
})

/**
 * Serves both as the answer's payload and as the expected result, so its four fields must arrive
 * unchanged; `E1` is kept instead of a random code.
 */
const refusal = { message: 'M', allowRetry: true, httpCode: 409, errorID: 'E1' }

// The time-out is thrown with `alertTeam: true` and must still end with `false`: its text decides,
// not its flag.
test.each([
  ['a refusal of the web API', httpError({ status: 400, data: { tralixError: refusal } }), refusal],
  ['a request without an answer', httpError(), { message: networkError, allowRetry: true }],
  ['a read while offline', new FirebaseError('unavailable', 'Offline'), { message: networkError }],
  [
    'a call while offline',
    new FirebaseError('functions/internal', 'internal [0]'),
    { message: networkError },
  ],
  ['a time-out', new TralixError('The request timed out', { alertTeam: true }), { message: networkError }],
  ['an invalid form', validationError(), { message: 'Too short', httpCode: 400 }],
  ['an error of the app', new TralixError('X'), { message: 'X', httpCode: 500, allowRetry: false }],
])('%s is explained to the seller and only warns', (_, thrown, expected) => {
  expect(handleException(thrown)).toMatchObject({ ...expected, alertTeam: false })
  expect(reports()).toEqual(['warn'])
})

// For 'boom', `toError` puts the output of `stringify` into the message, hence the plain and the
// JSON form side by side. The `{}` after the `TypeError` is its JSON, since a native error has no
// enumerable fields of its own.
test.each([
  ['a text', 'boom', unhandled, { originalMessage: 'Non-error exception: boom - "boom"' }],
  ['nothing', undefined, unhandled, {}],
  ['a bug', new TypeError('x is null'), unhandled, { originalError: 'TypeError: x is null - {}' }],
  ['another answer', httpError({ status: 502, data: 'Bad gateway' }), unhandled, { code: 'ERR_BAD_REQUEST' }],
  ['a database error', new FirebaseError('permission-denied', 'No'), 'No', { code: 'permission-denied' }],
  ['a function that broke', new FirebaseError('functions/internal', 'internal [500]'), 'internal [500]', {}],
  ['an alerting error of the app', new TralixError('X', { alertTeam: true }), 'X', {}],
])('%s alerts and gets an error code', (_, thrown, rawMessage, context) => {
  const handled = handleException(thrown)

  expect(handled).toMatchObject({ rawMessage, context, errorID: expect.stringMatching(/^E[0-9a-z]{7}$/) })
  expect(handled.message).toBe(`${rawMessage} (Error Code: ${handled.errorID})`)
  // `toMatchObject` also compares array lengths, so this fails on a second record, even a debug
  // one.
  expect(logs).toMatchObject([{ type: 'exception', errorID: handled.errorID }])
})

test('a failure that is thrown on keeps its code and alerts once', () => {
  const handled = handleException(new Error('disk full'), 'Save failed')

  // `toBe` asks for the same object, not an equal one: a handled error passes through and leaves
  // no record.
  expect(handleException(handled)).toBe(handled)
  // Wrapped in a `TralixError`, the failure is handled afresh, but only warns. Its message comes
  // back without the code suffix, while the code itself survives.
  expect(handleException(TralixError.fromHandledErrorType(handled))).toMatchObject({
    message: 'Save failed',
    errorID: handled.errorID,
  })
  expect(reports()).toEqual(['exception', 'warn'])
})

test('wrapping keeps the first cause, the options and the messages between', () => {
  const first = TralixError.fromError(new Error('disk full'), 'first', { httpCode: 404 })

  // The outermost text becomes the message, and the history lists the inner wrappers from the
  // newest to the oldest. The 404 set on the innermost wrapper must survive two more wrappings.
  expect(
    handleException(TralixError.fromError(TralixError.fromError(first, 'second'), 'third')),
  ).toMatchObject({
    message: 'third',
    httpCode: 404,
    context: { originalMessage: 'disk full', originalErrorMessageHistory: ['second', 'first'] },
  })
})

test('a combined error explains what it can and gives the codes of the rest', () => {
  const handled = handleException(
    new MixedError([
      new TralixError('A', { allowRetry: true }),
      new TralixError('B', { alertTeam: true, errorID: 'EB' }),
    ]),
  )

  // A is explained by its own text, while B adds only its code. `alertTeam` is false for the whole
  // because B has already alerted by itself.
  expect(handled).toMatchObject({
    message: `Multiple errors received: A. ${getInTouch} (Error Code: EB)`,
    errorID: 'EB',
    allowRetry: true,
    alertTeam: false,
  })
  // The members are reported first, in their order, and the combined error last.
  expect(reports()).toEqual(['warn', 'exception', 'warn'])
})

test('a context that contains itself is still handled and logged', () => {
  const context: Record<string, unknown> = {}
  context.self = context

  // `JSON.stringify` throws on a cycle, and `stringify` answers that with an empty text instead of
  // a second failure.
  expect(handleException(new TralixError('X', {}, context)).context.originalError).toBe('')
  // Serialising the records would throw if the cycle had reached them.
  expect(JSON.stringify(logs)).toContain('"type":"warn"')
})

test.each([
  ['a failed request', httpError({ status: 401, data: { session: 'SECRET-9' } })],
  ['a request inside a context', new TralixError('X', {}, { cause: httpError() })],
  ['a request inside a combined error', new MixedError([httpError()])],
  [
    'an answer inside a context',
    new TralixError('X', {}, { answer: httpError({ status: 500, data: '' }).response }),
  ],
  ['a refused password', validationError()],
  [
    'named fields',
    { headers: { cookie: 'SECRET' }, userRoleApiKey: 'SECRET', users: [{ idToken: 'SECRET' }] },
  ],
  ['a JSON body', new TralixError('X', {}, { body: '{"email":"a@b.co","password":"a \\" SECRET"}' })],
  ['a message', new Error('GET /connect?token=SECRET&a=1 with Bearer SECRET and Cookie: a=SECRET; b=SECRET')],
])('no secret of %s reaches a log record or the context', (_, thrown) => {
  const { context } = handleException(thrown)
  // Logs the raw value as well, so the logger has to hide secrets without help from
  // `handleException`.
  Logger().info('Caught', { thrown })

  // Guards against an empty success: the value must really be in the last record before the
  // absence of its secrets means anything.
  expect(logs.at(-1)?.ctx).toHaveProperty('thrown')
  expect(JSON.stringify([logs, context])).not.toContain('SECRET')
})
