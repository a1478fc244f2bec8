import { randomStr } from '#/core/text/randomStr'
import type { Bytes } from '#/marketplaces/requests/SiteRequest'
import { cachedFiles } from './cachedFiles'
import type { MultipartPart } from './FileTransfer'

/** Encoded here because the phone's `FormData` and the browser's share no way to attach a file. */
export async function encodeMultipart(parts: MultipartPart[]) {
  const boundary = `----FormBoundary${randomStr(24)}`
  const encodedParts = await Promise.all(
    parts.map(async (part) => [
      encode(`--${boundary}\r\n${headOf(part)}\r\n\r\n`),
      typeof part.data === 'string' ? encode(part.data) : await cachedFiles.read(part.data.path),
      encode('\r\n'),
    ]),
  )
  return {
    contentType: `multipart/form-data; boundary=${boundary}`,
    bytes: concat([...encodedParts.flat(), encode(`--${boundary}--\r\n`)]),
  }
}

function headOf(part: MultipartPart) {
  const disposition = `Content-Disposition: form-data; name=${quote(part.name)}`
  if (!('filename' in part)) return disposition
  return `${disposition}; filename=${quote(part.filename)}\r\nContent-Type: ${part.type}`
}

const quote = (text: string) => `"${text.replace(/["\r\n]/g, encodeURIComponent)}"`

const encode = (text: string) => new TextEncoder().encode(text)

function concat(chunks: Uint8Array[]): Bytes {
  const bytes = new Uint8Array(chunks.reduce((length, chunk) => length + chunk.length, 0))
  let offset = 0
  for (const chunk of chunks) {
    bytes.set(chunk, offset)
    offset += chunk.length
  }
  return bytes
}
