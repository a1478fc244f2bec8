import { APP_ENV } from '#/core/settings/buildSettings'

// In development, these addresses show a page of the kit in place of the app.
const isAt = (path: string) => (APP_ENV === 'local' || APP_ENV === 'dev') && location.pathname === path

export const isKitPageWanted = isAt('/kit')
export const isFieldsPageWanted = isAt('/kit/fields')
