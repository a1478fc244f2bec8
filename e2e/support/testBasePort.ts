import { basePort } from '../../src/core/settings/basePort'

/** Back ends of tests stand above the developer's own, ten ports apart, so that all can run at once. */
export function testBasePort(index: number): number {
  return basePort + 10 * (index + 1)
}
