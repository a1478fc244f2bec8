/*
 * Tests how one copy follows its general value, using a plain object in place of the form. `open`
 * runs the first `catchUp`, and each test then changes the general value, the copy or the answer
 * of `map`, and looks at what the copy holds. Tests of `lag` check what a save would still have to
 * note as outstanding.
 */
import type { OverrideCopy } from '#/model/staticOverrides'
import { followGeneralValue } from './followGeneralValue'

/** A general value with one copy, as after the item has been opened. */
async function open(general: unknown, copy: unknown, map: OverrideCopy['map'] = (value) => value) {
  const values: Record<string, unknown> = { general, copy }
  const { catchUp, lag, stop } = followGeneralValue(
    'general',
    { marketplace: 'ebay', path: 'copy', map },
    { read: (path) => values[path], write: (path, value) => Object.assign(values, { [path]: value }) },
  )
  // This first round starts with nothing followed, so it fills an empty copy but leaves one with a
  // value alone. Either way 'coat' is the value followed from here on.
  await catchUp()
  return {
    values,
    catchUp,
    lag,
    stop,
    // Gives the promise of the round, so a test can wait for the answer or act while it is still
    // on its way.
    change(next: unknown) {
      values.general = next
      return catchUp()
    },
  }
}

const inCapitals = async (value: unknown) => String(value).toUpperCase()

it.each([
  ['follows while it is equal', 'coat', 'cape', 'cape'],
  ['is cleared with the general value', 'coat', '', ''],
  ['stays as the seller made it', 'warm coat', 'cape', 'warm coat'],
  ['stays when the general value is cleared', 'warm coat', '', 'warm coat'],
])('a copy %s', async (_, copy, next, expected) => {
  const { values, change } = await open('coat', copy)
  await change(next)
  expect(values.copy).toBe(expected)
})

it.each([[undefined], [''], ['0'], [[]], [{ pounds: '0', ounces: '' }]])(
  'fills a copy that holds %j',
  async (empty) => {
    const { values, change } = await open('coat', empty)
    expect(values.copy).toBe('coat')

    // Emptied once more after it was filled: an empty copy takes the next value even though it no
    // longer equals what 'coat' gave.
    values.copy = empty
    await change('cape')
    expect(values.copy).toBe('cape')
  },
)

it('takes a numeric code for a value', async () => {
  const code = (condition: unknown) => ({ new: 1000, used: 3000 })[String(condition)]
  // Both copies have a value on opening, so neither is touched. On the change, 1000 equals what
  // 'new' maps to and becomes 3000, while 1500 does not and stays.
  const [following, own] = [await open('new', 1000, code), await open('new', 1500, code)]
  await following.change('used')
  await own.change('used')
  expect([following.values.copy, own.values.copy]).toEqual([3000, 1500])
})

it('asks nothing on opening for a copy that has a value', async () => {
  const map = jest.fn(inCapitals)
  await open('acme', 'ACME', map)
  expect(map).not.toHaveBeenCalled()
})

// `map` gives undefined for 'homemade', which is written as an empty string. Keeping 'ACME' would
// leave a brand that no longer belongs to the general value.
it('empties a following copy for which the catalogue has no match', async () => {
  const { values, change } = await open('acme', 'ACME', async (brand) =>
    brand === 'acme' ? 'ACME' : undefined,
  )
  await change('homemade')
  expect(values.copy).toBe('')
})

it('drops a late answer, and goes on following', async () => {
  const slow = Promise.withResolvers<string>()
  const { values, change } = await open('a', 'A', (value) =>
    value === 'b' ? slow.promise : inCapitals(value),
  )
  // Not awaited, so 'c' overtakes it. The round for 'c' still compares with what 'a' gave, because
  // only a finished round moves the followed value on.
  const overtaken = change('b')
  await change('c')
  slow.resolve('B')
  await overtaken
  expect(values.copy).toBe('C')
})

it('keeps what the seller chose while the answer was on its way', async () => {
  const { values, change, lag } = await open('a', 'A', inCapitals)
  const asking = change('b')
  values.copy = 'Own'
  // 'A' was held when the look-up began. The copy now differs from it, so nothing is outstanding
  // although the answer has not come.
  expect(lag()).toBeUndefined()
  await asking
  expect(values.copy).toBe('Own')
})

it('leaves the copy when a look-up fails, and catches up at the next occasion', async () => {
  const map = jest.fn(inCapitals)
  const { values, change, catchUp, lag } = await open('a', 'A', map)
  // Rejects the first of the two calls in a round, the one for the old value 'a', which is enough
  // to fail the whole round.
  map.mockRejectedValueOnce(new Error('Network Error'))
  await change('b')
  expect(values.copy).toBe('A')
  expect(lag()).toEqual({ path: 'copy', followed: 'a' })

  // The general value is still 'b'. A repeated value normally gets the earlier promise, but a
  // failure clears that round, so this call asks again.
  await catchUp()
  expect(values.copy).toBe('B')
  expect(lag()).toBeUndefined()
})

it('still lags when the item is closed before the answer comes', async () => {
  const { values, change, lag, stop } = await open('acme', 'ACME', inCapitals)
  const lookUp = change('apex')
  // The answer still arrives but is no longer the latest, so it is dropped. The followed value
  // stays 'acme', from which a later opening can resume.
  stop()
  await lookUp

  expect(values.copy).toBe('ACME')
  expect(lag()).toEqual({ path: 'copy', followed: 'acme' })
})
