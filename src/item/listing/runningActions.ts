import { create } from 'zustand'

/** Outside the editor's stores, since an action goes on when the seller leaves the item and comes back. */
const useRunning = create<{ works: readonly string[][]; ended: number }>(() => ({ works: [], ended: 0 }))

const keyOf = (itemID: string | undefined, marketplaceID: string) => `${itemID}/${marketplaceID}`

const isIn = (works: readonly string[][], key: string) => works.some((keys) => keys.includes(key))

export const isActionRunning = (itemID: string | undefined, marketplaceID: string) =>
  isIn(useRunning.getState().works, keyOf(itemID, marketplaceID))

export const useIsActionRunning = (itemID: string | undefined, marketplaceID: string) =>
  useRunning(({ works }) => isIn(works, keyOf(itemID, marketplaceID)))

export const useIsAnyActionRunning = (itemID: string | undefined) =>
  useRunning(({ works }) => works.flat().some((key) => key.startsWith(keyOf(itemID, ''))))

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
  useRunning.setState(({ works }) => ({ works: [...works, keys] }))
  try {
    return await work()
  } finally {
    const works = useRunning.getState().works.filter((other) => other !== keys)
    // An action and the attempts within it end as one.
    const isWithinAnother = keys.some((key) => isIn(works, key))
    useRunning.setState(({ ended }) => ({ works, ended: isWithinAnother ? ended : ended + 1 }))
  }
}
