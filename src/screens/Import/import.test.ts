import { Linking } from 'react-native'
import { TRALIX_WEBAPP_HOST } from '#/core/settings/webApp'
import { admitAddress, readImportMessage } from './importPage'
import { waitForImportedItems } from './waitForImportedItems'

describe('the import page', () => {
  it.each([
    [`${TRALIX_WEBAPP_HOST}/import-mobile`, 'inside'],
    ['https://example.com/help', 'outside'],
    ['tralix://app/sales', 'outside'],
    [`${TRALIX_WEBAPP_HOST}@example.com/`, 'nowhere'],
    ['javascript:alert(1)', 'nowhere'],
    ['file:///etc/passwd', 'nowhere'],
  ])('opens %s %s', (address, place) => {
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined)
    expect(admitAddress(address)).toBe(place === 'inside')
    expect(openURL.mock.calls).toEqual(place === 'outside' ? [[address]] : [])
  })

  it.each([
    ['{"type":"import-finished"}', TRALIX_WEBAPP_HOST, 'import-finished'],
    ['{"type":"import-finished"}', `${TRALIX_WEBAPP_HOST}.example.com/`, undefined],
    ['{"type":"toString"}', TRALIX_WEBAPP_HOST, undefined],
    ['null', TRALIX_WEBAPP_HOST, undefined],
    ['<html>', TRALIX_WEBAPP_HOST, undefined],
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
