import { omitBy } from 'es-toolkit'
import { Image } from 'react-native'
import { sendToSite } from '#/marketplaces/requests/sendToSite'
import { timeLimit } from '#/marketplaces/requests/timeLimit'
import { cachedFiles } from './cachedFiles'
import { encodeMultipart } from './encodeMultipart'
import type { FileTransfer, UploadBody } from './FileTransfer'

export const deviceFileTransfer: FileTransfer = {
  async downloadASBlobToBase64Native({ url, method, headers }) {
    const response = await fetch(url, { method, headers, credentials: 'omit', signal: timeLimit() })
    const path = await cachedFiles.write(new Uint8Array(await response.arrayBuffer()))
    return {
      path,
      formDataPath: { path },
      status: response.status,
      clearCachedFile: () => cachedFiles.remove(path),
    }
  },

  async uploadImageFetch(method, url, body, headers = {}) {
    const response = await sendToSite({ method, url, ...(await encodeBody(body, headers)) })
    const data = new TextDecoder().decode(response.body)
    return {
      data,
      respInfo: { status: response.status, headers: response.headers, url: response.url },
      json: () => JSON.parse(data),
    }
  },

  getFileLength: cachedFiles.size,

  getImageSize: (path) =>
    new Promise((resolve, reject) => {
      const uri = path.startsWith('/') ? `file://${path}` : path
      Image.getSize(uri, (width, height) => resolve({ width, height }), reject)
    }),
}

async function encodeBody(body: UploadBody, headers: Record<string, string>) {
  if (!Array.isArray(body)) return { headers, body: await cachedFiles.read(body.path) }
  const { contentType, bytes } = await encodeMultipart(body)
  const others = omitBy(headers, (_, name) => name.toLowerCase() === 'content-type')
  return { headers: { ...others, 'content-type': contentType }, body: bytes }
}
