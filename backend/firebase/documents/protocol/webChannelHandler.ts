import type { Handler } from 'hono'
import { WebChannel } from './WebChannel'

/** Sets a new channel's `onMessage`, from the query and the headers with which it was opened. */
type Accept = (channel: WebChannel, query: Record<string, string>, headers: Headers) => void

/** Answers every request to the address of one kind of channel. */
export function webChannelHandler(accept: Accept, stopping: AbortSignal): Handler {
  const channels = new Map<string, WebChannel>()
  stopping.addEventListener('abort', () => {
    for (const channel of channels.values()) channel.stop()
  })

  return async (c) => {
    const query = c.req.query()
    const form = new URLSearchParams(await c.req.text())

    if (!query.SID) {
      // A channel that is cut without a word keeps its client away for many seconds.
      if (stopping.aborted) return c.text('Stopping', 503)
      const channel = new WebChannel()
      channels.set(channel.id, channel)
      channel.closed.addEventListener('abort', () => channels.delete(channel.id))
      accept(channel, query, parseHeaders(form.get('headers') ?? ''))
      channel.receive(form)
      return c.text(channel.greeting)
    }

    const channel = channels.get(query.SID)
    if (query.TYPE === 'terminate') {
      channel?.close()
      return c.body(null)
    }
    if (!channel) return c.text('Unknown SID', 400)

    channel.acknowledge(Number(query.AID ?? 0))
    if (c.req.method === 'POST') {
      channel.receive(form)
      return c.text(channel.receipt)
    }
    return c.body(channel.openBackChannel(query.CI === '1'), 200, {
      'Content-Type': 'text/plain; charset=utf-8',
      'Cache-Control': 'no-store',
      'Transfer-Encoding': 'chunked',
      // A browser holds text back while it sniffs its type.
      'X-Content-Type-Options': 'nosniff',
    })
  }
}

function parseHeaders(text: string): Headers {
  const lines = [...text.matchAll(/^([\w-]+):(.*)$/gm)]
  return new Headers(lines.map(([, name = '', value = '']): [string, string] => [name, value]))
}
