/*
 * Runs useDropdownState inside a real form and checks both what the list shows and what the form
 * stores. Time is faked, because the typed text reaches the filter and the source only after a
 * delay. Tests with a source hold its requests open and settle them by number, which lets answers
 * come late, fail or arrive in the wrong order.
 */
import { act } from '@testing-library/react-native'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { type DropdownStateConfig, useDropdownState } from './useDropdownState'

const APPLE = { value: 'a', label: 'Apple' }
/**
 * The number as a value and the accent in the label are both needed: one test stores the text "5"
 * for it, another finds it by "RE".
 */
const CREME = { value: 5, label: 'Crème' }
const RED = { value: 'r', label: 'Red' }

async function open(stored: unknown, config: Omit<DropdownStateConfig, 'name'>) {
  const { form, result } = await renderInForm(() => useDropdownState({ name: 'field', ...config }), {
    field: stored,
  })
  // These are functions because each render replaces `result.current`; a value read once would go
  // stale.
  return {
    list: () => result.current,
    stored: () => form.getValues('field'),
    labels: () => result.current.shown.map(({ label }) => label),
    async type(text: string) {
      await act(() => result.current.type(text))
      // 300 ms covers the longer of the two delays, that of requests, and so the filter's 100 ms
      // as well. The text is typed in an earlier `act`, so that the timers are already running.
      await act(() => jest.advanceTimersByTime(300))
    },
  }
}

/** A source whose requests the test answers, in any order. */
function manualSource() {
  // In the order of asking: 0 is the request made on opening, and each new search or retry adds
  // the next.
  const requests: PromiseWithResolvers<DropdownOption[]>[] = []
  function asyncOptionCallback() {
    const request = Promise.withResolvers<DropdownOption[]>()
    requests.push(request)
    return request.promise
  }
  return {
    asyncOptionCallback,
    // An index that has not been asked for yet is passed over without an error.
    answer: (index: number, options: DropdownOption[]) => act(() => requests[index]?.resolve(options)),
    fail: (index: number) => act(() => requests[index]?.reject(new Error('Down'))),
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

// Each row gives the stored value, the config and what the form holds after opening. A value is
// dropped only if the options are complete, not empty and custom texts are not allowed. So "b"
// against Apple alone becomes an empty text, while a multiple field keeps a list, here ["a"].
test.each<[string, unknown, Omit<DropdownStateConfig, 'name'>, unknown]>([
  ['drops a value that the list lacks', 'b', { options: [APPLE] }, ''],
  ['drops it from a list of values', ['b', 'a'], { options: [APPLE], multiple: true }, ['a']],
  ['keeps a text that names a numbered option', '5', { options: [CREME] }, '5'],
  ['keeps a custom value', 'b', { options: [APPLE], allowCustom: true }, 'b'],
  ['keeps a value when there are no options', 'b', { options: [] }, 'b'],
  ['keeps a value while the options load', 'b', { options: [APPLE], isLoading: true }, 'b'],
])('opening %s', async (_, stored, config, expected) => {
  expect((await open(stored, config)).stored()).toEqual(expected)
})

test('a slow, failed or empty source leaves the value, and the next good answer ends the failure', async () => {
  const source = manualSource()
  const field = await open('r', source)
  expect(field.list().isLoading).toBe(true)

  await source.fail(0)
  expect(field.list()).toMatchObject({ isLoading: false, failure: expect.any(String) })

  // Retrying asks again with the same search, which makes request 1.
  await act(() => field.list().retry())
  await source.answer(1, [])
  expect(field.list().failure).toBeUndefined()
  expect(field.stored()).toBe('r')
})

test('an older answer does not overtake a newer one, and a choice outlasts the next search', async () => {
  const source = manualSource()
  const field = await open([], { ...source, multiple: true })
  await field.type('e')
  await source.answer(1, [RED])
  // Apple has an "e" as well, so the label filter would not hide this late answer if it were
  // wrongly taken.
  await source.answer(0, [APPLE])
  expect(field.labels()).toEqual(['Red'])

  await act(() => field.list().choose(RED))
  await field.type('app')
  await source.answer(2, [APPLE])
  // The last answer holds only Apple. Red keeps its label, and its place in the form, because the
  // source's earlier options stay known.
  expect(field.list().chosen).toEqual([RED])
  expect(field.stored()).toEqual(['r'])
})

test('values whose options never came survive the choices made beside them', async () => {
  const field = await open(['unloaded'], { options: [], multiple: true })
  await act(() => field.list().choose(RED))
  // The unknown value has no chip, but a new choice is added to the stored elements and not to the
  // chips.
  expect(field.stored()).toEqual(['unloaded', 'r'])
})

test('a search finds characters in their order, whatever their case and accents', async () => {
  const field = await open('', { options: [RED, CREME, APPLE], allowCustom: true })
  await field.type('RE')
  expect(field.labels()).toEqual(['RE', 'Crème', 'Red'])
  // The text is trimmed and compared without case, so it names the option Red and stores "r", not
  // a custom "red ".
  await field.type('red ')
  await act(() => field.list().submit())
  expect(field.stored()).toBe('r')
})

// With one of three places taken, "a,b,c" adds "a" and "b" and cuts "c". "RED," names what is
// already chosen, so it only empties the input. A lone comma has no character before it, so it is
// not a commit and stays as typed text.
test.each([
  ['blue,', ['red', 'blue'], ''],
  ['RED,', ['red'], ''],
  ['blue, green,Blue', ['red', 'blue', 'green'], ''],
  ['a,b,c', ['red', 'a', 'b'], ''],
  [',', ['red'], ','],
])('typing %j among at most three words', async (text, stored, inputValue) => {
  const field = await open(['red'], { multiple: true, allowCustom: true, commitOnComma: true, limit: 3 })
  await field.type(text)
  expect([field.stored(), field.list().inputValue]).toEqual([stored, inputValue])
})
