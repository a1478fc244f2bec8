/*
 * Joins the account routes and the function routes into one Hono app, with the cross-origin
 * middleware registered first so that it runs before both.
 */
import { Hono } from 'hono'
import type { Backend } from '../Backend'
import { crossOrigin } from '../crossOrigin'
import { accountRoutes } from './accounts/accountRoutes'
import { functionRoutes } from './functions/functionRoutes'

/** Accounts and callable functions of both regions. */
export function firebaseServer(backend: Backend) {
  return new Hono()
    .use(crossOrigin)
    .route('/', accountRoutes(backend.accounts))
    .route('/', functionRoutes(backend))
}
