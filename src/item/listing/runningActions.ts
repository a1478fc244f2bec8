import { create } from 'zustand'

/** Outside the editor's stores, since an action goes on when the seller leaves the item and comes back. */
const useRunning = create<{ listings: readonly string[]; ended: number }>(() => ({ listings: [], ended: 0 }))

const keyOf = (itemID: string | undefined, marketplaceID: string) => `${itemID}/${marketplaceID}`

export const isActionRunning = (itemID: string | undefined, marketplaceID: string) =>
  useRunning.getState().listings.includes(keyOf(itemID, marketplaceID))

export const useIsActionRunning = (itemID: string | undefined, marketplaceID: string) =>
  useRunning(({ listings }) => listings.includes(keyOf(itemID, marketplaceID)))

/** Gives the function that stops listening. */
export const onActionEnd = (listener: () => void) =>
  useRunning.subscribe((now, before) => now.ended !== before.ended && listener())

/** Counts the item's listings on these marketplaces as busy until the work ends. */
export async function whileRunning<Result>(
  itemID: string | undefined,
  marketplaceIDs: readonly string[],
  work: () => Promise<Result>,
): Promise<Result> {
  const keys = marketplaceIDs.map((marketplaceID) => keyOf(itemID, marketplaceID))
  useRunning.setState(({ listings }) => ({ listings: [...listings, ...keys] }))
  try {
    return await work()
  } finally {
    useRunning.setState(({ listings, ended }) => ({
      listings: listings.filter((key) => !keys.includes(key)),
      ended: ended + 1,
    }))
  }
}
