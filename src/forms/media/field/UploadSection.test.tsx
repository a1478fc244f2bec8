/*
 * Runs the upload section against a real media store and `MediaAPI`, with only the image picker
 * mocked. The camera is first refused, then allowed. The test follows the message on the screen
 * and the photo that ends up in the store.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import axios from 'axios'
import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { DOUBLE_TAP_MS } from '#/components/navigation/useHasSettled'
import { Logger } from '#/core/context/Logger'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { photoAccess } from '../device/photoAccess'
import { MediaAPI } from '../operations/MediaAPI'
import { createMediaStore } from '../store/createMediaStore'
import { UploadSection } from './UploadSection'

jest.mock('expo-image-picker', () => ({
  launchCameraAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
}))

// Fake timers let the test step over the `DOUBLE_TAP_MS` wait without really waiting.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a refused camera is explained, and works once it is allowed', async () => {
  const { actions, getState } = createMediaStore()
  const api = MediaAPI(
    { actions, apiClient: axios, device: photoAccess, logger: Logger(), imageEditorFF: true },
    'photos',
  )
  const allowCamera = (granted: boolean) =>
    (requestCameraPermissionsAsync as jest.Mock).mockResolvedValue({ granted })
  const takePhoto = () => fireEvent.press(screen.getByText('Take Photo'))
  const refusal = new RegExp(errorMessagesDict.mobile.assets.cameraRefused)
  // The longer side is 4000, above the cap of 2000 in `addPhotos`, which is why `maxDimension` is
  // expected to be 2000 below.
  jest
    .mocked(launchCameraAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri: 'file:///shot', width: 3000, height: 4000 }] })

  await render(
    <UploadSection isFull={false} onOpenCamera={api.openCamera} onSelectImages={api.openMediaSelector} />,
  )
  await fireEvent.press(screen.getByText('Upload Photo(s)'))
  // The clock is moved on after the sheet opens and before anything in it is pressed, so that the
  // press is not taken for a second tap.
  await act(() => jest.advanceTimersByTime(DOUBLE_TAP_MS))
  allowCamera(false)
  await takePhoto()
  expect(await screen.findByText(refusal)).toBeTruthy()

  allowCamera(true)
  await takePhoto()
  // The sheet is still open, and a new attempt clears the old message before the picker starts.
  expect(screen.queryByText(refusal)).toBeNull()
  // `runQueues` is not started here, so the photo stays 'pending' and no upload begins.
  await waitFor(() =>
    expect(getState().photos?.media).toMatchObject([
      { status: 'pending', file: { uri: 'file:///shot', maxDimension: 2000 } },
    ]),
  )
})
