import { Hono } from 'hono'
import { ValidationError } from 'yup'
import type { Backend } from '../../Backend'
import type { Region } from '../../Seller'
import { RpcError } from '../RpcError'
import { callableFunctions } from './callableFunctions'

const LOCATIONS: Record<Region, string> = { us: 'us-central1', eu: 'europe-west1' }

export function functionRoutes(backend: Backend, functions = callableFunctions) {
  return new Hono()
    .post('/:project/:location/:name', async (c) => {
      const { location, name } = c.req.param()
      const seller = backend.accounts.findByAuthorization(c.req.header('Authorization'))
      if (!seller || LOCATIONS[seller.region] !== location) {
        throw new RpcError('UNAUTHENTICATED', 'No seller of this region is signed in.')
      }
      const callable = Object.hasOwn(functions, name) ? functions[name] : undefined
      if (!callable) throw new RpcError('NOT_FOUND', `There is no function ${name}.`)
      const { data } = await c.req.json()
      return c.json({ result: (await callable(data, seller, backend)) ?? null })
    })
    .onError((error, c) => {
      const refusal = ValidationError.isError(error)
        ? new RpcError('INVALID_ARGUMENT', error.message)
        : RpcError.from(error, 'INTERNAL')
      return c.json(refusal.body, refusal.httpStatus)
    })
}
