/** What the item editor hands to a marketplace's form. */
export interface MarketplaceFormProps {
  /** Stores the item with all its edits, for a form that must not wait for the seller's "Save". */
  save(options: { activeFormID: string }): Promise<unknown>
}
