import { type ComponentType, lazy } from 'react'
import { APP_ENV } from '#/core/settings/buildSettings'

/** In development, this address shows a page of the kit in place of the app. */
function pageAt(path: string, load: () => Promise<ComponentType>): ComponentType | undefined {
  const isWanted = (APP_ENV === 'local' || APP_ENV === 'dev') && location.pathname === path
  return isWanted ? lazy(async () => ({ default: await load() })) : undefined
}

export const WantedKitPage = pageAt('/kit', async () => (await import('./KitPage')).KitPage)
export const WantedFieldsPage = pageAt(
  '/kit/fields',
  async () => (await import('./fields/FieldsPage')).FieldsPage,
)
