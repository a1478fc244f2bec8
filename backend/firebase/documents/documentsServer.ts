import { Hono } from 'hono'
import { lookUp } from '#/model/lookUp'
import type { Backend } from '../../Backend'
import { crossOrigin } from '../../crossOrigin'
import type { Region } from '../../Seller'
import { RpcError } from '../RpcError'
import { Caller } from './protocol/Caller'
import { documentRequests } from './protocol/documentRequests'
import { ListenStream } from './protocol/ListenStream'
import type { WebChannel } from './protocol/WebChannel'
import { WriteStream } from './protocol/WriteStream'
import { webChannelHandler } from './protocol/webChannelHandler'

type Stream<Message> = new (channel: WebChannel, caller: Caller) => { receive(message: Message): void }

/** The documents of one region. Each page holds two requests open here, hence a port for each region. */
export function documentsServer(backend: Backend, region: Region) {
  const channelOf = <Message>(Stream: Stream<Message>) =>
    webChannelHandler((channel, { database = '' }, headers) => {
      let stream: InstanceType<typeof Stream> | undefined
      channel.onMessage = (message) => {
        try {
          stream ??= new Stream(channel, new Caller(backend, region, database, headers.get('Authorization')))
          stream.receive(message as Message)
        } catch (error) {
          // The client sends what followed again on a new channel; acting on it here would do it twice.
          channel.onMessage = () => {}
          // After INTERNAL it would repeat the write for ever and hold back all later ones.
          channel.send(RpcError.from(error, 'DATA_LOSS').body)
        }
      }
    }, backend.stopping)

  return new Hono()
    .use(crossOrigin)
    .all('/google.firestore.v1.Firestore/Listen/channel', channelOf(ListenStream))
    .all('/google.firestore.v1.Firestore/Write/channel', channelOf(WriteStream))
    .post('/v1/:call{.+}', async (c) => {
      const [, parent = '', method = ''] = /^(.+):(\w+)$/.exec(c.req.param('call')) ?? []
      const answer = lookUp(documentRequests, method)
      if (!answer) throw new RpcError('UNIMPLEMENTED', `There is no method "${method}".`)
      const database = parent.split('/', 4).join('/')
      const caller = new Caller(backend, region, database, c.req.header('Authorization'))
      return c.json(answer(caller, await c.req.json(), parent))
    })
    .onError((error) => RpcError.from(error, 'DATA_LOSS').toResponse())
}
