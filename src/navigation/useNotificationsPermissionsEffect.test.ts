/*
 * Plays one seller's course through the hook: a first question, a second drawing while it is open,
 * then two returns to the app. Storage is real, so each step builds on the status that the last
 * one stored.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { useNotificationsPermissionsEffect } from './useNotificationsPermissionsEffect'

const mockPhone = { requestPermissionsAsync: jest.fn(), getPermissionsAsync: jest.fn() }
const mockAnalytics = { track: jest.fn(), identify: jest.fn() }
let mockUser = { uid: 'maya' }

jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: () => mockPhone.requestPermissionsAsync(),
  getPermissionsAsync: () => mockPhone.getPermissionsAsync(),
}))
jest.mock('#/core/analytics/useProductAnalytics', () => ({ useProductAnalytics: () => mockAnalytics }))
jest.mock('#/core/session/userContexts', () => ({
  useUserSelectors: () => ({ userDetails: () => mockUser }),
}))

it('asks once, and then reports only what the seller changes in the settings of the phone', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  // The hook checks on the way from background to active, so both changes are needed.
  const comeBack = () =>
    act(async () => {
      listen.mock.lastCall?.[1]('background')
      listen.mock.lastCall?.[1]('active')
    })
  // Left open on purpose, so that the next drawing falls within the running check.
  const question = Promise.withResolvers()
  mockPhone.requestPermissionsAsync.mockReturnValue(question.promise)

  const { rerender } = await renderHook(useNotificationsPermissionsEffect)
  // Same seller, new object: the effect runs again, and the running check must turn it away.
  mockUser = { ...mockUser }
  await rerender(undefined)
  await act(async () => question.resolve({ granted: true }))
  mockPhone.getPermissionsAsync.mockResolvedValue({ granted: true })
  await comeBack()
  mockPhone.getPermissionsAsync.mockResolvedValue({ granted: false, canAskAgain: false })
  await comeBack()

  expect(mockPhone.requestPermissionsAsync).toHaveBeenCalledTimes(1)
  // Two reports for three answers: the first return finds "granted" again and stays silent.
  expect(mockAnalytics.track.mock.calls.flat()).toEqual([
    'Push Notifications Permission Granted',
    'Push Notifications Permission Denied',
  ])
  expect(mockAnalytics.identify).toHaveBeenLastCalledWith('maya', { notification_permission_enabled: false })
  expect(getDefaultStorage().getString('notificationsPermissionStatus')).toBe('blocked')
})
