import { APP_ENV } from '#/core/settings/buildSettings'

/** In development, the address "/kit" shows the page of the kit in place of the app. */
export const isKitPageWanted = (APP_ENV === 'local' || APP_ENV === 'dev') && location.pathname === '/kit'
