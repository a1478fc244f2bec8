import { randomId } from '../../../randomId'

const KEEP_ALIVE_MS = 30_000
const ABANDONED_MS = 60_000
/** The client keeps the whole text of an answer, so a long one is ended and it opens the next. */
const MAX_ANSWER_LENGTH = 256_000

interface BackChannel {
  stream: ReadableStreamDefaultController<Uint8Array>
  /** How much more may be written before the answer ends. */
  room: number
  /** The number of the last message written to it. */
  written: number
}

/** The length counts UTF-16 units, not bytes. */
function frame(content: unknown): string {
  const json = JSON.stringify(content)
  return `${json.length}\n${json}`
}

/** A session over plain HTTP: requests carry messages up, one long answer carries them down. */
export class WebChannel {
  readonly id = randomId()
  private readonly closing = new AbortController()
  readonly closed = this.closing.signal
  onMessage: (message: unknown) => void = () => {}

  private unacknowledged: [number, unknown[]][] = []
  private lastSent = 0
  private received = 0
  private back?: BackChannel
  private readonly keepAlive = setInterval(() => this.back && this.enqueue('noop'), KEEP_ALIVE_MS)
  private readonly abandoned = setTimeout(() => this.back || this.close(), ABANDONED_MS)

  /** The answer to the request that opened the session. */
  get greeting(): string {
    return frame([[0, ['c', this.id, '', 8, 12, KEEP_ALIVE_MS]]])
  }

  /** The answer to every later request that carried messages up. */
  get receipt(): string {
    return frame([this.back ? 1 : 0, this.lastSent, 0])
  }

  send(message: object): void {
    this.enqueue(message)
  }

  receive(form: URLSearchParams): void {
    const offset = Number(form.get('ofs'))
    // After a broken connection the client repeats its request: what was seen is skipped.
    for (let index = Math.max(0, this.received - offset); index < Number(form.get('count')); index++) {
      this.received = offset + index + 1
      this.onMessage(JSON.parse(form.get(`req${index}___data__`) ?? '{}'))
    }
  }

  acknowledge(number: number): void {
    this.unacknowledged = this.unacknowledged.filter(([sent]) => sent > number)
  }

  /** Begins with all that the client has not acknowledged. A long poll ends after one frame. */
  openBackChannel(isLongPoll: boolean): ReadableStream<Uint8Array> {
    this.endBackChannel()
    let back: BackChannel
    return new ReadableStream({
      start: (stream) => {
        back = { stream, room: isLongPoll ? 0 : MAX_ANSWER_LENGTH, written: 0 }
        this.back = back
        this.flush()
      },
      cancel: () => {
        if (this.back === back) this.forgetBackChannel()
      },
    })
  }

  /** Tells the client to come back with a new session. */
  stop(): void {
    this.enqueue('stop')
    this.flush()
    this.close()
  }

  close(): void {
    this.endBackChannel()
    clearInterval(this.keepAlive)
    clearTimeout(this.abandoned)
    this.closing.abort()
  }

  private enqueue(message: unknown) {
    this.unacknowledged.push([++this.lastSent, [message]])
    queueMicrotask(() => this.flush())
  }

  private flush() {
    const { back } = this
    if (!back || back.written === this.lastSent) return
    const messages = this.unacknowledged.filter(([number]) => number > back.written)
    if (messages.length === 0) return
    const text = frame(messages)
    back.stream.enqueue(Buffer.from(text))
    back.written = this.lastSent
    back.room -= text.length
    if (back.room <= 0) this.endBackChannel()
  }

  private endBackChannel() {
    this.back?.stream.close()
    this.forgetBackChannel()
  }

  private forgetBackChannel() {
    this.back = undefined
    this.abandoned.refresh()
  }
}
