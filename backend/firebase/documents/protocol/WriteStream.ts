import { timeToToken } from '../times'
import type { Caller } from './Caller'
import { commitWrites, type Write } from './commitWrites'
import type { WebChannel } from './WebChannel'

interface WriteRequest {
  writes?: Write[]
}

/** The writes of one client, each answered in order and only once it is in the file. */
export class WriteStream {
  constructor(
    private readonly channel: WebChannel,
    private readonly caller: Caller,
  ) {}

  /** The first message only greets. The last has an empty list and wants no answer. */
  receive({ writes }: WriteRequest): void {
    const streamToken = timeToToken(this.caller.store.now())
    if (!writes) this.channel.send({ streamId: this.channel.id, streamToken })
    else if (writes.length > 0) this.channel.send({ streamToken, ...commitWrites(this.caller, writes) })
  }
}
