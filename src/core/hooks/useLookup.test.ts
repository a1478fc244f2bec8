/*
 * Drives useLookup with promises that the test settles by hand, so answers can arrive in any
 * order.
 */
import { act, renderHook } from '@testing-library/react-native'
import { TralixError } from '#/core/errors/TralixError'
import { useLookup } from './useLookup'

/**
 * Every call of ask adds an open request to the list, whose length therefore counts the questions
 * asked. Without a price there is no ask.
 */
async function lookUpSizes() {
  const requests: PromiseWithResolvers<string>[] = []
  function ask() {
    const request = Promise.withResolvers<string>()
    requests.push(request)
    return request.promise
  }
  const hook = await renderHook(
    ({ price }: { price?: number }) => useLookup(price ? ask : undefined, { price }),
    {
      initialProps: { price: 10 },
    },
  )
  return { ...hook, requests }
}

test('only the answer to the current question counts', async () => {
  const { result, rerender, requests } = await lookUpSizes()
  // The record is new but its content is not, so this asks nothing. Only the prices 10 and 20 make
  // requests.
  await rerender({ price: 10 })
  await rerender({ price: 20 })
  expect(requests).toHaveLength(2)

  // The newer request answers first. The late answer for 10 is dropped, because the clean-up ran
  // when the price changed.
  await act(async () => requests[1]?.resolve('for 20'))
  await act(async () => requests[0]?.resolve('for 10'))
  expect(result.current).toMatchObject({ answer: 'for 20', isLoading: false })

  // The outcome for 20 belongs to another question, so it is hidden at once, before the request
  // for 30 settles.
  await rerender({ price: 30 })
  expect(result.current).toMatchObject({ answer: undefined, isLoading: true })

  await rerender({})
  expect(result.current).toMatchObject({ answer: undefined, isLoading: false })
})

test('a failure shows until another try has an answer', async () => {
  const { result, requests } = await lookUpSizes()
  await act(async () => requests[0]?.reject(new TralixError('The site is down')))
  expect(result.current).toMatchObject({ failure: 'The site is down', isLoading: false })

  // The retry raises the attempt above that of the stored outcome, which means loading, while the
  // unchanged question keeps the failure visible.
  await act(async () => result.current.retry())
  expect(result.current).toMatchObject({ failure: 'The site is down', isLoading: true })

  await act(async () => requests[1]?.resolve('sizes'))
  expect(result.current).toMatchObject({ answer: 'sizes', failure: undefined, isLoading: false })
})
