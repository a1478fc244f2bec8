import { type ComponentType, createElement, type ReactNode } from 'react'
import { ManageItemMetaProvider } from './mercari/itemMeta/itemMetaStore'

type Props = { children: ReactNode }

/** The stores that a marketplace's form shares with its field editors and the photo screen. */
const PROVIDERS: ComponentType<Props>[] = [ManageItemMetaProvider]

export function MarketplaceFormProviders({ children }: Props) {
  return PROVIDERS.reduceRight((inner, Provider) => createElement(Provider, undefined, inner), children)
}
