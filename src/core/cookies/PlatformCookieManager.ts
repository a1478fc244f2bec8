import type { Cookie, Cookies } from '@preeternal/react-native-cookie-manager'
import { handleException } from '#/core/errors/handleException'
import type { AppLogger } from '#/core/logging/createLogger'
import { cookieJar } from './cookieJar'

/** The device's cookies. Its logs name addresses and cookies, never a value. */
export class PlatformCookieManager {
  private readonly logger: AppLogger

  constructor(logger: AppLogger) {
    this.logger = logger.extend('PlatformCookieManager')
  }

  get(url: string, domainPattern: string): Promise<Cookies> {
    return this.handleFailure('GET', { url }, () => cookieJar.get(url, domainPattern), Object.keys)
  }

  async set(url: string, cookie: Cookie): Promise<void> {
    await this.handleFailure('SET', { url, name: cookie.name }, () => cookieJar.set(url, cookie))
  }

  async clear(url: string): Promise<void> {
    await this.handleFailure('CLEAR', { url }, () => cookieJar.clear(url))
  }

  async clearAll(): Promise<void> {
    await this.handleFailure('CLEARALL', {}, () => cookieJar.clearAll())
  }

  private async handleFailure<Result>(
    operation: string,
    args: { url?: string; name?: string },
    run: () => Promise<Result>,
    namesOf?: (result: Result) => string[],
  ): Promise<Result> {
    this.logger.debug(`${operation} REQUEST`, { args })
    try {
      const result = await run()
      this.logger.debug(`${operation} RESULT`, { names: namesOf?.(result) })
      return result
    } catch (error) {
      handleException(error, undefined, this.logger)
      throw error
    }
  }
}
