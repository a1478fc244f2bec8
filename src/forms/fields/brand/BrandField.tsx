/*
 * Makes a brand field out of the dropdown by giving it one marketplace's brands as an asynchronous
 * source. The row and the screen get that source through the same hook, and are exported as a pair
 * that the form can use as a kind of field.
 */
import { useMemo } from 'react'
import { DropdownField, type DropdownFieldProps } from '#/forms/fields/dropdown/DropdownField'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { useBrandAPI } from '#/marketplaces/brands/useBrandAPI'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'

/**
 * The two omitted props are closed to callers, because this field supplies the source itself.
 */
export interface BrandFieldProps extends Omit<DropdownFieldProps, 'options' | 'asyncOptionCallback'> {
  marketplaceID: MarketplaceOrGeneral
}

/** The source of a dropdown that searches one marketplace's brands. */
function useBrandOptions(marketplaceID: MarketplaceOrGeneral) {
  const { brandsOptionService } = useBrandAPI()
  // Keeps the same callback between renders for as long as the service and the marketplace stay
  // the same.
  return useMemo(() => brandsOptionService(marketplaceID), [brandsOptionService, marketplaceID])
}

function BrandRow(field: BrandFieldProps) {
  return <DropdownField.View {...field} asyncOptionCallback={useBrandOptions(field.marketplaceID)} />
}

function BrandScreen(field: BrandFieldProps) {
  const brands = useBrandOptions(field.marketplaceID)
  // The placeholder stands before the spread, so an entry may replace it; the source stands after
  // it, so no entry can.
  return <DropdownField.Screen placeholder="Search brands" {...field} asyncOptionCallback={brands} />
}

export const BrandField = { View: BrandRow, Screen: BrandScreen } satisfies IsolatedField<BrandFieldProps>
