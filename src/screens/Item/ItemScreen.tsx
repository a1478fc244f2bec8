/*
 * Nests the providers of the editor's stores around its router, so that all screens of the stack
 * share one instance of each.
 */
import { MarketplaceFormProviders } from '#/forms/marketplaces/MarketplaceFormProviders'
import { MediaProvider } from '#/forms/media/MediaProvider'
import { SizesProvider } from '#/forms/size/SizesProvider'
import { CategorySpecificsProvider } from '#/forms/specifics/store/categorySpecificsStore'
import { AISuggestionsProvider } from '#/forms/suggestions/aiSuggestionsStore'
import { ItemProvider } from './ItemProvider'
import { ItemRouter } from './ItemRouter'

/** The "Item" tab. Its stores last for one visit. */
export function ItemScreen() {
  // ItemProvider is outermost, so the stores below can reach the item and its form. The effects
  // that ItemProvider itself mounts lie outside these inner stores and cannot read them.
  return (
    <ItemProvider>
      <SizesProvider>
        <CategorySpecificsProvider>
          <MediaProvider>
            <AISuggestionsProvider>
              <MarketplaceFormProviders>
                <ItemRouter />
              </MarketplaceFormProviders>
            </AISuggestionsProvider>
          </MediaProvider>
        </CategorySpecificsProvider>
      </SizesProvider>
    </ItemProvider>
  )
}
