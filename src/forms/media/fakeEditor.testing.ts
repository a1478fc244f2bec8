/*
 * Builds a photo editor for tests, in which the form, store, queues and axios client are real,
 * while the device and the server's answers are under the test's control. Requests wait in
 * `requests` until the test lets them succeed or fail. `openField` then drives one photo field
 * through `MediaAPI` and reads back both its form value and its media.
 */
import axios, { type AxiosResponse } from 'axios'
import { createFormControl, type FieldValues } from 'react-hook-form'
import { Logger } from '#/core/context/Logger'
import type { ItemImage } from '#/model/item/ItemImage'
import type { DevicePhotos, PickedImage } from './device/DevicePhotos'
import { MediaAPI } from './operations/MediaAPI'
import type { MediaDependencies } from './operations/MediaDependencies'
import { runQueues } from './operations/runQueues'
import { createMediaStore } from './store/createMediaStore'
import type { MediaFile } from './store/MediaItem'
import { fieldRoot } from './store/mediaSelectors'
import { connectFormToMedia, copyGeneralPhotos } from './sync/syncPhotos'

interface OpenRequest {
  /** Of an upload. */
  file?: MediaFile
  /**
   * Resolves after the consequences have run, so a test can await it and then check the state.
   */
  succeed(): Promise<void>
  fail(): Promise<void>
}

/** Lets everything happen that waits for no request. */
export const settle = () => new Promise<void>((resolve) => setImmediate(resolve))

export const picked = (filename: string, width = 800, height = 600): PickedImage => ({
  path: `file:///${filename}`,
  mime: 'image/heic',
  filename,
  width,
  height,
})

/** For tests: a real form, store and queues, with a picker and a server that the test plays. */
export function fakeEditor(defaultValues: FieldValues) {
  const requests: OpenRequest[] = []
  // Links an upload's form data to the file put into it, so the adapter can tell which file a
  // request carries.
  const sentFiles = new WeakMap<FormData, MediaFile>()
  // What the picker will give next; `undefined` stands for a cancelled choice.
  let choice: PickedImage[] | undefined
  let uploads = 0

  const device: DevicePhotos = {
    pick: async () => choice,
    // Returns the path as it came, so no picture has to exist or be converted.
    toJpeg: async (uri) => uri,
    appendToForm: async (form, _, file) => void sentFiles.set(form, file),
  }

  const apiClient = axios.create({
    adapter: (config) =>
      new Promise((resolve, reject) => {
        // Only uploads have an entry here. An upload is answered with a numbered path, such as
        // `1/a.jpg` for the first file if it is named `a.jpg`; another request gets one byte of
        // binary data. The number keeps paths apart when two files share a name.
        const file = sentFiles.get(config.data)
        const data = file ? { path: `${++uploads}/${file.name}` } : new ArrayBuffer(1)
        // The request leaves the list before its outcome is delivered, so a request that follows
        // from it finds the finished one already gone.
        const end = (outcome: () => void) => () => {
          requests.splice(requests.indexOf(request), 1)
          outcome()
          return settle()
        }
        const answer: AxiosResponse = {
          data,
          status: 200,
          statusText: '',
          config,
          headers: { 'content-type': 'image/png; ../x' },
        }
        const request = {
          file,
          succeed: end(() => resolve(answer)),
          fail: end(() => reject(new Error('Refused'))),
        }
        requests.push(request)
      }),
  })

  const form = createFormControl({ defaultValues })
  const store = createMediaStore()
  const dependencies: MediaDependencies = {
    actions: store.actions,
    apiClient,
    device,
    logger: Logger(),
    imageEditorFF: true,
  }
  runQueues(store, dependencies)
  connectFormToMedia(form, store)
  copyGeneralPhotos(form)

  /** As when its strip is first shown. */
  function openField(name: string) {
    const api = MediaAPI(dependencies, name)
    const value = (): ItemImage[] => form.getValues(name)
    api.initialize(value())
    return {
      ...api,
      value,
      // Reads the store afresh at each call, so a test sees the present media and not those from
      // when the field was opened.
      media: () => fieldRoot(store.getState(), name).media,
      pick(images?: PickedImage[]) {
        // Set before the selector opens, since the fake device reads `choice` when it is asked to
        // pick.
        choice = images
        return api.openMediaSelector().finally(settle)
      },
    }
  }

  return { form, store, requests, openField }
}
