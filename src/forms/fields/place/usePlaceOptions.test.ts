/*
 * Runs `usePlaceOptions` through `useChoice` in a form, with a mocked search that knows just
 * Hamburg. The stored Hamlet must survive the loading of options, and must come back with its
 * whole record after another place was chosen.
 */
import { act, waitFor } from '@testing-library/react-native'
import { getLocations, type Place } from '#/core/places/getLocations'
import { useChoice } from '#/forms/fields/dropdown/list/useChoice'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { usePlaceOptions } from './usePlaceOptions'

jest.mock('#/core/places/getLocations')

/**
 * The record's path is what stands before the last dot, here `location`.
 */
const name = 'location.id'
const toRecord = ({ id, latitude }: Place) => ({ id, lat: latitude })
const HAMLET = { id: 'Hamlet', lat: 1 }

test('a stored place that the search does not know stays, and comes back whole after another', async () => {
  jest.mocked(getLocations).mockResolvedValue([{ id: 'Hamburg', latitude: 53 } as Place])
  const { form, result } = await renderInForm(
    () => useChoice({ name, ...usePlaceOptions({ name, toRecord }) }, ''),
    { location: HAMLET },
  )
  await waitFor(() => expect(result.current.options).toHaveLength(2))
  expect(form.getValues('location')).toEqual(HAMLET)

  // Found places come before stored ones, so index 0 is Hamburg and index 1 is Hamlet.
  await act(async () => result.current.add(result.current.options.slice(0, 1)))
  expect(form.getValues('location')).toEqual({ id: 'Hamburg', lat: 53 })
  await act(async () => result.current.add(result.current.options.slice(1)))
  expect(form.getValues('location')).toEqual(HAMLET)
})
