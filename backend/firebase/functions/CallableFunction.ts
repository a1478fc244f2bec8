import type { Backend } from '../../Backend'
import type { Seller } from '../../Seller'

/** What it returns is the caller's `data`. It refuses by throwing an `RpcError`. */
export type CallableFunction = (data: unknown, seller: Seller, backend: Backend) => unknown
