import type { Cookie, Cookies } from '@preeternal/react-native-cookie-manager'

/** The cookies that the embedded web view keeps. */
export interface DeviceCookies {
  /** By name. `domainPattern` is the text of a regular expression. */
  get(url: string, domainPattern: string): Promise<Cookies>
  set(url: string, cookie: Cookie): Promise<unknown>
  /** Removes every cookie that the address would be sent. */
  clear(url: string): Promise<unknown>
  clearAll(): Promise<unknown>
}
