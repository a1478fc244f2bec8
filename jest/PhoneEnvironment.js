const { TestEnvironment } = require('jest-expo/src/preset/nativeEnvironment')

// A worker with nothing left to do ends at once, without first taking its heap apart.
process.once('beforeExit', () => process.exit())

/** Ends a file's timers with it. The document client leaves some of 45 seconds, even after `deleteApp`. */
module.exports = class PhoneEnvironment extends TestEnvironment {
  #timers = []

  constructor(config, context) {
    super(config, context)
    this.global.setTimeout = Object.assign((...args) => {
      const timer = setTimeout(...args)
      this.#timers.push(new WeakRef(timer))
      return timer
    }, setTimeout)
  }

  async teardown() {
    for (const timer of this.#timers) clearTimeout(timer.deref())
    await super.teardown()
  }
}
