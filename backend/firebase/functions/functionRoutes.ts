/*
 * Serves the callable functions by POST and answers with their result as JSON. A request passes
 * three steps in order: the seller is found by the header, the function by its name, and the call
 * is then made under the faults that are switched on for that seller. What is thrown on the way
 * ends in `onError`, which turns it into an RPC error.
 */
import { Hono } from 'hono'
import { ValidationError } from 'yup'
import { lookUp } from '#/model/lookUp'
import type { Backend } from '../../Backend'
import { underFaults } from '../../controls/underFaults'
import type { Region } from '../../Seller'
import { RpcError } from '../RpcError'
import { callableFunctions } from './callableFunctions'

const LOCATIONS: Record<Region, string> = { us: 'us-central1', eu: 'europe-west1' }

export function functionRoutes(backend: Backend, functions = callableFunctions) {
  return new Hono()
    .post('/:project/:location/:name', async (c) => {
      const { location, name } = c.req.param()
      const seller = backend.accounts.findByAuthorization(c.req.header('Authorization'))
      // A seller at the wrong location gets the same answer as nobody at all, before the name is
      // looked up.
      if (!seller || LOCATIONS[seller.region] !== location) {
        throw new RpcError('UNAUTHENTICATED', 'No seller of this region is signed in.')
      }
      const callable = lookUp(functions, name)
      if (!callable) throw new RpcError('NOT_FOUND', `There is no function ${name}.`)
      const { data } = await c.req.json()
      return underFaults(c, {
        faults: backend.faults,
        uid: seller.uid,
        target: { function: name },
        // JSON leaves out undefined, so a function that returns nothing answers with null to keep
        // `result` there.
        act: async () => c.json({ result: (await callable(data, seller, backend)) ?? null }),
        refuse: (status, message) => RpcError.ofHttpStatus(status, message).toResponse(),
      })
    })
    .onError((error) => {
      // Functions can let yup's errors through: the caller then reads yup's own message.
      const refusal = ValidationError.isError(error)
        ? new RpcError('INVALID_ARGUMENT', error.message)
        : RpcError.from(error, 'INTERNAL')
      return refusal.toResponse()
    })
}
