import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'

export const SELLWILD = { imageLimit: 12 } as const

function connection(site: string, api: string) {
  const signInPage = `${site}/login?callback=tralix`
  return { marketplaceID: 'sellwild', baseURL: api, oAuthURL: signInPage, registerURL: signInPage } as const
}

const development = connection(marketplaceOrigins['sellwild-new'], marketplaceOrigins['sellwild-dev-api'])

export const SELLWILD_CONNECT = {
  prod: connection(marketplaceOrigins.sellwild, marketplaceOrigins['sellwild-api']),
  dev: development,
  local: development,
  staging: development,
} as const
