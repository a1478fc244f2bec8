import { localSiteOrigin } from '#/core/settings/localAddress'

/** A test account's store, under both forms of its admin address. A host's name takes no underscore. */
export function storeAddresses(
  { username }: { username: string },
  originOf: (site: string) => string = localSiteOrigin,
) {
  const name = username.replaceAll('_', '-')
  return {
    new: `${originOf('shopify-admin')}/store/${name}/`,
    old: `${originOf(`${name}.shopify-shops`)}/admin`,
  }
}
