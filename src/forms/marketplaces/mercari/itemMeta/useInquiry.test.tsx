/*
 * Runs the real look-up hooks against the real store, with only the caller and the request
 * functions mocked. Each test holds the answers back and gives them by the number of the request,
 * so they can arrive in the wrong order. Fake timers step through the pauses that the hooks wait
 * for.
 */
import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { getSmartSalesFeeService } from '#/marketplaces/adapters/mercari/getSmartSalesFeeService'
import {
  getAvailableShippingClasses,
  getDeliveryAddresses,
} from '#/marketplaces/adapters/mercari/shippingRequests'
import { findShippingClass, type ShippingClass } from '#/model/shipping/shippingCarriers'
import { mercariFormNames as names } from '../mercariFormNames'
import { FeesEffects } from '../pricing/FeesEffects'
import { useLoadSellUser, useSellUser } from '../shipping/sellUser'
import { useLoadShippingCarriers, useShippingCarriers } from '../shipping/useShippingCarriers'
import { ManageItemMetaProvider, useManageItemMetaState } from './itemMetaStore'

/**
 * Jest lifts `mock` calls above the imports and lets their factories use outer variables only if
 * the name starts with `mock`. The hook reads it on each render, so a new value counts from the
 * next render.
 */
let mockCaller = { accountId: 'first' }
jest.mock('../useMercariCaller', () => ({ useMercariCaller: () => mockCaller }))
jest.mock('#/marketplaces/adapters/mercari/getSmartSalesFeeService')
jest.mock('#/marketplaces/adapters/mercari/shippingRequests')

beforeEach(() => jest.useFakeTimers())

/** Holds every answer back until the test gives it. */
function holdAnswers<Answer>(request: (...args: never[]) => Promise<Answer>) {
  const pending: ((answer: Answer) => void)[] = []
  jest.mocked(request).mockImplementation(() => new Promise((resolve) => pending.push(resolve)))
  // Requests are numbered from 0 in the order they were made. The async `act` lets the code that
  // awaits the answer run before the test goes on.
  return (index: number, answer: Answer) => act(async () => pending[index]?.(answer))
}

async function openForm<Result>(useLookUp: () => Result, overrides: object = {}) {
  const opened = await renderInForm(
    useLookUp,
    { listings: { mercari: { overrides } } },
    { Provider: ManageItemMetaProvider },
  )
  // The value is set in an `act` of its own, so that the form has rendered and started its timer
  // before the clock moves.
  async function type(name: string, value: unknown, pause: number) {
    await act(async () => opened.form.setValue(name, value))
    await act(() => jest.advanceTimersByTime(pause))
  }
  return { ...opened, type }
}

test('a typed price asks for its fees once, and the fees of an older price are dropped', async () => {
  const answer = holdAnswers(getSmartSalesFeeService)
  // Builds a reply in cents: `fees(130, 69)` has a `salesFee` of 199 and two lines.
  const fees = (...cents: number[]) => ({
    salesFee: cents.reduce((sum, each) => sum + each),
    smartSalesFee: { fees: cents.map((calculatedFee) => ({ message: 'Fee', calculatedFee })) },
  })
  const { result, type } = await openForm(
    () => {
      FeesEffects()
      return useManageItemMetaState().mercariFees.answer
    },
    { price: '40' },
  )

  // A pause of 249 ms is one too short, so neither 1 nor 12 is asked about.
  for (const price of ['1', '12']) await type(names.overrides.price, price, 249)
  // 125 is asked about after its full pause; "125.00" is the same number and asks nothing. With
  // the opening price of 40 that makes two requests.
  for (const price of ['125', '125.00']) await type(names.overrides.price, price, 250)
  expect(getSmartSalesFeeService).toHaveBeenCalledTimes(2)

  // The newer question is answered first. The 400 cents for the price of 40 then come too late and
  // must not replace the 1.99.
  await answer(1, fees(130, 69))
  await answer(0, fees(400))
  expect(result.current).toMatchObject({ calculatedFee: 1.99, fees: [{ value: -1.3 }, { value: -0.69 }] })
})

test('Mercari’s labels count only for the weight that they were asked for', async () => {
  const answer = holdAnswers(getAvailableShippingClasses)
  const only = (id: number) => [findShippingClass(id) as ShippingClass]
  const { result, type } = await openForm(
    () => {
      useLoadShippingCarriers()
      return useShippingCarriers().options.map(({ value }) => value)
    },
    { weight: { ounces: '3' }, dimensions: { height: '10', width: '5', length: '' } },
  )

  // After 999 ms one pound is still unasked when twelve replace it. The requests are thus for the
  // opening 3 ounces and for 12 × 16 = 192.
  await type(names.overrides.weight, { pounds: '1' }, 999)
  await type(names.overrides.weight, { pounds: '12' }, 1000)
  expect(jest.mocked(getAvailableShippingClasses).mock.calls.map(([, query]) => query)).toEqual(
    [3, 192].map((packageWeight) => ({
      packageWeight,
      categoryId: null,
      dimension: { height: 10, width: 5, length: 0 },
    })),
  )
  await answer(1, only(1919))
  await answer(0, only(1864))
  expect(result.current).toEqual(['1919'])

  // No time passes, so 50 pounds have not been asked about: the label held for 12 pounds must go
  // at once, and the two expected here come without Mercari's answer.
  await type(names.overrides.weight, { pounds: '50' }, 0)
  expect(result.current).toEqual(['1985', '1930'])
})

test('the address of one account is never shown for the next', async () => {
  const answer = holdAnswers(getDeliveryAddresses)
  const { result, rerender } = await openForm(() => {
    useLoadSellUser()
    return useSellUser().addressDefault?.label
  })
  await answer(0, [{ id: 1, isDefault: true, city: 'Portland', zipCode1: '97214' }])
  expect(result.current).toBe('Portland 97214')

  // Changing the variable renders nothing by itself. After the rerender the query names another
  // account, so the address is gone before the second answer comes.
  mockCaller = { accountId: 'second' }
  await rerender(undefined)
  expect(result.current).toBeUndefined()
  await answer(1, [{ id: 2, isDefault: true, city: 'Austin' }])
  expect(result.current).toBe('Austin')
})
