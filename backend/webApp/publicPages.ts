import { Hono } from 'hono'
import { renderNotice } from '../pages/renderPage'
import { WEB_APP } from './WebAppPage'

const TITLES = {
  '/login/password': 'Reset your password',
  '/privacy': 'Privacy policy',
  '/privacy-statement-europe': 'Privacy statement',
  '/en/*': 'Help Center',
  '/eu/en/*': 'Help Centre',
  '/store/*': 'Update Tralix',
}

/** Where the app's links to the web site, the help centre and the stores lead. */
export function publicPages() {
  const pages = new Hono()
  for (const [path, title] of Object.entries(TITLES)) {
    pages.get(path, (c) => c.html(renderNotice(WEB_APP, title, 'This page stands in for the real one.')))
  }
  return pages
}
