import { Hono } from 'hono'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { renderCreatePage } from './createPage'

export const poshmarkCalls: SiteCalls = () =>
  new Hono<SiteEnv>().get('/create-listing', (c) => c.html(renderCreatePage(c.var.session)))
