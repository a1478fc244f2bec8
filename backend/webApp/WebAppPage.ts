import type { Backend } from '../Backend'
import type { Brand, Html } from '../pages/renderPage'
import type { Seller } from '../Seller'

export const WEB_APP: Brand = { name: 'Tralix', colour: '#4852e8' }

/** A page that the app opens for its seller, by the `redirect` of a link with a one-time token. */
export type WebAppPage = (seller: Seller, backend: Backend) => Html
