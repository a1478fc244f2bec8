const { TestEnvironment } = require('jest-expo/src/preset/nativeEnvironment')

/** Expo replaces Node's `fetch` before any set-up file runs; this keeps it for `network.ts`. */
module.exports = class NetworkEnvironment extends TestEnvironment {
  constructor(config, context) {
    super(config, context)
    this.global.nodeGlobals = {
      fetch,
      Request,
      Response,
      Headers,
      FormData,
      Blob,
      TextDecoder,
      ReadableStream,
    }
  }
}
