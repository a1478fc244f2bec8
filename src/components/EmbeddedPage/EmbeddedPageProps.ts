import type { Ref } from 'react'

export interface EmbeddedPageHandle {
  /** Runs a script in the page. A browser cannot do that to another site's frame, and skips it. */
  run(script: string): void
}

export interface EmbeddedPageProps {
  ref?: Ref<EmbeddedPageHandle>
  uri: string
  /** Names the page to screen readers. */
  title: string
  /** A text that the page posted, and the address that it came from. */
  onMessage?(text: string, pageURL: string): void
  /** A browser's frame does not tell its address. */
  onLoadEnd?(url?: string): void

  // A browser's frame offers none of the following.
  /** Keeps no cookies. Otherwise the page shares the device's. */
  incognito?: boolean
  userAgent?: string
  /** Runs in every frame, before its content. */
  pageScript?: string
  /** Whether the page may go to an address. */
  allowsAddress?(url: string): boolean
  onNavigate?(url: string): void
  /** Told again and again while a page loads. */
  onLoading?(url: string): void
  /** The page could not be loaded. Without it, the failure is shown with "Try Again". */
  onError?(): void
}
