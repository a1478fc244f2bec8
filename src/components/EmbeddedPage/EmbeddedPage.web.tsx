/*
 * Shows a web page in a sandboxed frame and listens for what it posts to the window. Messages are
 * checked for their sender, cookies among them go into the app's cookie jar, and the text then
 * goes to the caller. A loader covers the frame until its first load ends.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { cookieJar } from '#/core/cookies/cookieJar'
import { parseCookies } from '#/core/cookies/cookieText'
import { Container } from '../BaseElements/Container'
import { stepOverFrameEntries } from '../navigation/backKey.web'
import type { EmbeddedPageProps } from './EmbeddedPageProps'
import { PageLoader } from './PageLoader'

const COOKIE_MESSAGE = 'Cookie: '

/** The browser's stand-in for the web view: a frame, heard only while it stays on its first site. */
export function EmbeddedPage({ ref, uri, title, incognito, onMessage, onLoadEnd }: EmbeddedPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [hasLoaded, setHasLoaded] = useState(false)
  useImperativeHandle(ref, () => ({ run: () => undefined }), [])

  // An effect event sees the latest `uri`, `incognito` and `onMessage`, so the listener below can
  // be added just once.
  const hear = useEffectEvent(async ({ source, origin, data }: MessageEvent<unknown>) => {
    // Other windows and frames post to the same window, so the source must be this frame. The
    // origin must match too, since the frame keeps its window when it moves to another site.
    const isFromPage = source === frame.current?.contentWindow && origin === new URL(uri).origin
    if (!isFromPage || typeof data !== 'string') return
    // `Cookie: a=1` is stored from the text `a=1`. The wait makes sure that the cookies are kept
    // before the caller hears the message, which it gets whole, prefix included.
    if (!incognito && data.startsWith(COOKIE_MESSAGE))
      await keepCookies(uri, data.slice(COOKIE_MESSAGE.length))
    onMessage?.(data, origin)
  })

  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => hear(event)
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  // Returned as the effect's cleanup, so it runs when the page goes away, and not at all if
  // nothing was loaded.
  useEffect(() => (hasLoaded ? stepOverFrameEntries : undefined), [hasLoaded])

  return (
    <Container fill>
      <iframe
        ref={frame}
        src={uri}
        title={title}
        sandbox="allow-scripts allow-forms allow-same-origin allow-popups"
        style={{ flex: 1, border: 0 }}
        onLoad={() => {
          // Later loads leave this true, so the loader does not come back, but `onLoadEnd` is
          // called for each load.
          setHasLoaded(true)
          onLoadEnd?.()
        }}
      />
      {!hasLoaded && <PageLoader />}
    </Container>
  )
}

/** A web view shares its cookies with the app. A frame's page has to hand them over. */
async function keepCookies(uri: string, cookies: string) {
  for (const [name, value] of Object.entries(parseCookies(cookies))) await cookieJar.set(uri, { name, value })
}
