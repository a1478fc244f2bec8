import { Linking } from 'react-native'
import { WEB_APP_URL } from '#/core/settings/webApp'
import { admitAddress, readImportMessage } from './importPage'
import { waitForImportedItems } from './waitForImportedItems'

describe('the import page', () => {
  it.each([
    [`${WEB_APP_URL}/import-mobile`, 'inside'],
    ['https://example.com/help', 'outside'],
    ['tralix://app/sales', 'outside'],
    [`${WEB_APP_URL}@example.com/`, 'nowhere'],
    ['javascript:alert(1)', 'nowhere'],
    ['file:///etc/passwd', 'nowhere'],
  ])('opens %s %s', (address, place) => {
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined)
    expect(admitAddress(address)).toBe(place === 'inside')
    expect(openURL.mock.calls).toEqual(place === 'outside' ? [[address]] : [])
  })

  it.each([
    ['{"type":"import-finished"}', WEB_APP_URL, 'import-finished'],
    ['{"type":"import-finished"}', `${WEB_APP_URL}.example.com/`, undefined],
    ['{"type":"toString"}', WEB_APP_URL, undefined],
    ['null', WEB_APP_URL, undefined],
    ['<html>', WEB_APP_URL, undefined],
  ])('reads %s from %s as %s', (text, address, type) => {
    expect(readImportMessage(text, address)).toBe(type)
  })
})

describe('the wait for imported items', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  it('goes on after a failed search and an empty one', async () => {
    const count = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValueOnce(0).mockResolvedValue(3)
    const found = waitForImportedItems(count, new AbortController().signal)
    await jest.advanceTimersByTimeAsync(14_000)
    expect(await found).toBe(true)
    expect(count).toHaveBeenCalledTimes(3)
  })

  it('gives up after two minutes, also on a search that hangs', async () => {
    const found = waitForImportedItems(() => new Promise(() => {}), new AbortController().signal)
    await jest.advanceTimersByTimeAsync(120_000)
    expect(await found).toBe(false)
  })

  it('stops searching when the seller leaves', async () => {
    const count = jest.fn().mockResolvedValue(0)
    const leaving = new AbortController()
    const ended = expect(waitForImportedItems(count, leaving.signal)).rejects.toThrow()
    await jest.advanceTimersByTimeAsync(2000)
    leaving.abort()
    await jest.advanceTimersByTimeAsync(60_000)
    await ended
    expect(count).toHaveBeenCalledTimes(1)
  })
})
