/*
 * Replaces `expo/fetch` and `expo-file-system` for tests. Requests are checked for what a phone
 * would treat differently and then go out through `requestSite`; files live in a map in memory.
 */
import type { requestSite } from '../backend/sites/requestSite'

// A mock's factory may use only such names from outside as begin with "mock", types included.
type MockInit = Omit<Parameters<typeof requestSite>[0], 'url'> & Pick<RequestInit, 'redirect' | 'credentials'>

// What a phone does natively for marketplace requests and photo transfers, done here with Node.js.

jest.mock('expo/fetch', () => {
  // Jest lifts `jest.mock` above the imports, so the factory loads the function itself; the import
  // at the top brings only its type.
  const {
    requestSite,
  }: typeof import('../backend/sites/requestSite') = require('../backend/sites/requestSite')

  return {
    async fetch(url: string, { redirect, credentials, ...init }: MockInit) {
      if (redirect !== 'manual' || credentials !== 'omit') {
        throw new Error('A phone would follow redirects or add cookies of its own to this request')
      }
      const target = new URL(url)
      if (target.hostname.endsWith('.localhost')) throw new Error('Android would not resolve this name')
      // A `host` header decides where the request goes. The check above comes first because it
      // concerns the name in the URL.
      target.host = init.headers.host ?? target.host
      const { body, ...head } = await requestSite({ url: target.href, ...init })
      // `Response` throws if a status such as 204 comes with a body, even an empty one, hence
      // null.
      return new Response(body.length > 0 ? body : null, head)
    },
  }
})

jest.mock('expo-file-system', () => {
  // Shared by all `File` objects, so two with the same `uri` see the same content.
  const files = new Map<string, Uint8Array>()

  class File {
    readonly uri: string
    constructor(...segments: string[]) {
      this.uri = segments.join('/')
    }
    get exists() {
      return files.has(this.uri)
    }
    get size() {
      return files.get(this.uri)?.length ?? 0
    }
    async write(bytes: Uint8Array) {
      files.set(this.uri, bytes)
    }
    async bytes() {
      if (!this.exists) throw new Error(`There is no file ${this.uri}`)
      return files.get(this.uri)
    }
    delete() {
      files.delete(this.uri)
    }
  }
  return { File, Paths: { cache: 'file:///cache' } }
})
