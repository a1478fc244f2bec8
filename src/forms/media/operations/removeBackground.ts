/*
 * Sends a photo's URL to the background remover, saves the returned bytes as a temporary file and
 * uploads that file under the same uid. The store is told of the start and of a failure here,
 * while `uploadFile` takes over once the new image exists. On failure the photo goes back to what
 * it was, with status 'bgr_error', from which it can be tried again.
 */
import { attempt } from 'es-toolkit'
import { isHttpError } from '#/core/errors/clientErrors'
import { handleException } from '#/core/errors/handleException'
import { randomStr } from '#/core/text/randomStr'
import { cachedFiles } from '#/marketplaces/files/cachedFiles'
import { getImageURLToList } from '#/model/images/imageURLs'
import type { MediaItem } from '../store/MediaItem'
import type { MediaDependencies } from './MediaDependencies'
import { uploadFile } from './uploadFile'

const RESULT_SIDE = 1600

/** Puts the photo on white and uploads that in its place. Never rejects: a failure is recorded on the photo. */
export async function removeBackground(dependencies: MediaDependencies, fieldName: string, media: MediaItem) {
  const { actions, apiClient, logger } = dependencies
  if (!media.data) return
  try {
    const body = { url: getImageURLToList(media.data), bg_color: '#FFFFFF' }
    logger.debug('removeBackground client', body)
    // Recorded before the first `await`, so that `runQueues` already counts this photo as running
    // when it next looks for room. Any earlier error is cleared.
    actions.bgrProcessingStart({
      fieldName,
      payload: { ...media, status: 'bgr_processing', progress: 0, error: undefined },
    })

    const { data, headers } = await apiClient.post<ArrayBuffer>('/api/rest/v1/background_remover', body, {
      responseType: 'arraybuffer',
    })
    const file = await createTempImage(data, String(headers['content-type']))
    // The new file does not carry `asPicked`, so `withScaledCopy` sends it as it is, without
    // another conversion.
    await uploadFile(dependencies, fieldName, {
      ...media,
      preview: file.uri,
      file: { ...file, maxDimension: RESULT_SIDE },
    })
    logger.debug('removeBackground client - complete')
  } catch (thrown) {
    const error = handleException(
      withReadableBody(thrown),
      'There was an error removing the background',
      logger,
    )
    actions.onError({ fieldName, payload: { ...media, status: 'bgr_error', error } })
  }
}

/** The answer was asked for as bytes, so a refusal's reason comes as bytes too. */
function withReadableBody(thrown: unknown): unknown {
  if (isHttpError(thrown) && thrown.response) {
    const { data } = thrown.response
    // `attempt` returns an error and a result instead of throwing. If the bytes are not JSON,
    // `body` is null and the raw data stays in place.
    const [, body] = attempt(() => JSON.parse(new TextDecoder().decode(data as ArrayBuffer)))
    thrown.response.data = body ?? data
  }
  return thrown
}

async function createTempImage(bytes: ArrayBuffer, contentType: string) {
  // "image/png" gives "png". A type that is no image, or a missing header, which arrives as the
  // text "undefined", gives "jpeg".
  const format = /^image\/([a-z\d]+)/i.exec(contentType)?.[1] ?? 'jpeg'
  return {
    uri: await cachedFiles.write(new Uint8Array(bytes)),
    name: `${Date.now()}-${randomStr()}.${format}`,
    type: `image/${format}`,
  }
}
