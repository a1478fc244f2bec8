const PhoneEnvironment = require('./PhoneEnvironment')

/** Expo replaces Node's `fetch` before any set-up file runs; this keeps it for `network.ts`. */
module.exports = class NetworkEnvironment extends PhoneEnvironment {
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
    // A test's own `process.env` is a copy, which the clock does not read.
    this.global.setTimeZone = (zone) => {
      if (zone) process.env.TZ = zone
      else delete process.env.TZ
    }
  }
}
