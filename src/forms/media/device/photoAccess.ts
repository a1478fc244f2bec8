import { delay } from 'es-toolkit/promise/delay'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { Platform } from 'react-native'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { type DevicePhotos, JPEG_QUALITY, type PickOptions } from './DevicePhotos'

const PICKER_CLOSES_WITHIN_MS = 600

async function launch({ source, maxFiles, cropping }: PickOptions) {
  if (source === 'library') {
    // The system's picker needs no permission, and crops a single photo only.
    return launchImageLibraryAsync({
      mediaTypes: 'images',
      allowsMultipleSelection: maxFiles > 1,
      selectionLimit: maxFiles,
      orderedSelection: true,
      allowsEditing: cropping && maxFiles === 1,
    })
  }
  const { granted } = await requestCameraPermissionsAsync()
  if (!granted) throw new TralixError(errorMessagesDict.mobile.assets.cameraRefused)
  return launchCameraAsync({ mediaTypes: 'images', allowsEditing: cropping })
}

export const photoAccess: DevicePhotos = {
  async pick(options) {
    const { assets } = await launch(options)
    // iOS answers while its picker is closing. A sheet that closes under it can leave a layer that takes
    // every touch.
    if (assets && Platform.OS === 'ios') await delay(PICKER_CLOSES_WITHIN_MS)
    return assets?.map(({ uri, mimeType, width, height, fileName }) => ({
      path: uri,
      // Android does not always tell the type, though its picker offers nothing but pictures.
      mime: mimeType ?? 'image/jpeg',
      width,
      height,
      filename: fileName ?? undefined,
    }))
  },

  async toJpeg(uri, maxSide) {
    // Scaled while it is read: unpacked whole, one photo of a good camera would fill 200 MB.
    const context = ImageManipulator.manipulate(uri, { maxWidth: maxSide, maxHeight: maxSide })
    const image = await context.renderAsync().finally(() => context.release())
    const saving = image.saveAsync({ format: SaveFormat.JPEG, compress: JPEG_QUALITY })
    return (await saving.finally(() => image.release())).uri
  },

  async appendToForm(form, part, { uri, name, type }) {
    // React Native reads such a part from its file while it sends.
    form.append(part, { uri, name, type } as unknown as Blob)
  },
}
