import { createStore, useStore } from 'zustand'
import type { DiscountOption } from '#/marketplaces/adapters/poshmark/wire/discounts'

interface PoshmarkOffersFormState {
  options: readonly DiscountOption[]
  isLoading: boolean
}

/** The shipping discounts that Poshmark proposes, for the picker and the send button. Empty off Poshmark's form. */
export const poshmarkOffersFormState = createStore<PoshmarkOffersFormState>(() => ({
  options: [],
  isLoading: false,
}))

export const usePoshmarkOffersFormState = () => useStore(poshmarkOffersFormState)

/** What the form's row shows for a value, and so the only discount that may be sent. */
export const shownDiscount = (options: readonly DiscountOption[], value: unknown) =>
  options.find((option) => option.value === value && !option.disabled)
