/*
 * Checks that handlers built before a change of session act on the session after it. `mockSession`
 * stands behind the mocked hooks, so altering it and rendering again imitates a new client and
 * newly enabled flags.
 */
import { renderHook } from '@testing-library/react-native'
import type { Item } from '#/model/item/Item'
import { fakeContext } from './fakeContext.testing'
import { useMarketplaceHandlers } from './useMarketplaceHandlers'

/**
 * The `mock` prefix is needed: Jest lifts `jest.mock` calls above the imports and refuses
 * factories that refer to other outer variables.
 */
const mockSession = { api: {}, flagsOn: false }

jest.mock('#/core/session/useFBApp', () => ({ useFBApp: () => ({}) }))
jest.mock('#/core/flags/useIsFlagEnabled', () => ({ useIsFlagEnabled: () => mockSession.flagsOn }))
jest.mock('#/core/http/HTTPClientContext', () => ({ useHttpClients: () => ({ api: mockSession.api }) }))
jest.mock('#/core/session/userContexts', () => ({
  useUserSelectors: () => ({ userId: () => 'u1', settings: () => ({}) }),
}))

it('keeps its handlers when flags and clients change, and they use the new ones', async () => {
  const { result, rerender } = await renderHook(() => useMarketplaceHandlers())
  const handlers = result.current
  const { context, requests } = fakeContext({ answer: () => [] })
  Object.assign(mockSession, { api: context.apiClient, flagsOn: true })
  await rerender({})

  expect(result.current).toBe(handlers)
  // The check narrows the union type. For a handler of another kind nothing would be requested,
  // and the parse below would throw.
  if (handlers.ebay.type === 'api') await handlers.ebay.list({ item: { itemID: 'i1' } as Item })
  expect(JSON.parse(requests[0]?.data).flags.MULTI_QUANTITY_ITEMS).toBe(true)
})
