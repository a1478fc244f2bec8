/*
 * Lists what a seller can do with an item on one marketplace, as a button per action that the
 * caller gave a function for. The keys of `actions` decide which buttons appear and in what order,
 * while their wording comes from a fixed table. A press runs the caller's function, except for
 * marking as listed, which swaps the sheet to another view and hands the function on as
 * `dispatch`.
 */
import { Container } from '#/components/BaseElements/Container'
import { ShopifyAlert } from '#/components/messages/ShopifyAlert'
import { GenericAction } from '#/components/Popup/GenericAction'
import type { ItemActionName, PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useVestiaireListingMessage } from '#/forms/marketplaces/vestiaire/useVestiaireListingMessage'

/**
 * The Record type stops the build when an action name has no wording here. The two delist entries
 * share a title, so their descriptions alone tell them apart.
 */
const ENTRIES: Record<ItemActionName, { title: string; description: string }> = {
  markAsListed: { title: 'Mark as Listed', description: 'Add a listing you made on the marketplace' },
  markAsNotListed: {
    title: 'Mark as not Listed',
    description: 'Mark the item as not listed on this marketplace',
  },
  markAsSold: { title: 'Mark as Sold', description: 'Record the sale of the item' },
  viewListing: { title: 'View Listing', description: 'Open the listing on the marketplace' },
  createTemplate: { title: 'Create New Template', description: 'Create a template from the current item' },
  delistAll: { title: 'Delist Item', description: 'Delist the item from all marketplaces' },
  delist: { title: 'Delist Item', description: 'Delist the item from this marketplace' },
  listItemAction: { title: 'List Item', description: 'List the item on this marketplace' },
  delistRelist: { title: 'Delist & Relist Item', description: 'Delist the item and list it again' },
  relistItemAction: { title: 'Relist Item', description: 'List the item on this marketplace again' },
  copyItemAction: { title: 'Copy Item', description: 'Make a copy of the current item' },
}

/**
 * An own-property check, so an inherited name such as `toString` does not pass as an action.
 */
const isEntry = (name: string): name is ItemActionName => Object.hasOwn(ENTRIES, name)

export function MoreActions({
  marketplaceID,
  actions,
  disabledActions,
  status,
}: PopupViewProps<'moreActions'>) {
  const { setView } = usePopupActions()
  // Can disable View Listing even when `disabledActions` does not name it.
  const { mayLackPage } = useVestiaireListingMessage({ activeFormID: marketplaceID })
  // Object.keys yields plain strings, so the guard also narrows them for the lookup in ENTRIES.
  // Given { markAsSold: fn, viewListing: undefined }, just markAsSold is left.
  const offered = Object.keys(actions)
    .filter(isEntry)
    .filter((name) => actions[name])

  function choose(name: ItemActionName) {
    const dispatch = actions.markAsListed
    if (name !== 'markAsListed') actions[name]?.({ source: 'item_form' })
    else if (dispatch) setView({ view: 'markAsListed', props: { marketplaceID, showLogo: true, dispatch } })
  }

  return (
    <Container gap="x2">
      {marketplaceID === 'shopify' && <ShopifyAlert status={status} />}
      {offered.map((name) => (
        <GenericAction
          key={name}
          {...ENTRIES[name]}
          actionDisabled={disabledActions?.includes(name) || (name === 'viewListing' && mayLackPage)}
          onPress={() => choose(name)}
        />
      ))}
    </Container>
  )
}
