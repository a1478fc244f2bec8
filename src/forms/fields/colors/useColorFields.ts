/*
 * Builds the two dropdown entries for a marketplace's colours, ready to be placed among its other
 * fields, with option lists that follow the form's current values.
 */
import { marketplacePath } from '#/model/fieldPaths'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { DropdownOption } from '../dropdown/DropdownOption'
import { useCheckColorsMatch } from './useCheckColorsMatch'

/** The entries of a marketplace's two colours, neither of which offers the other's. */
export function useColorFields(marketplaceID: Marketplace, colors: readonly DropdownOption[]) {
  // `useCheckColorsMatch` derives the paths it watches from the same function. Names built in
  // another way would leave the lists filtered by fields that nobody edits.
  const own = marketplacePath[marketplaceID].getOverrideName
  const { primaryColorOptions, secondaryColorOptions } = useCheckColorsMatch(marketplaceID, colors)

  return {
    primary: {
      type: 'dropdown',
      label: 'Primary Color',
      name: own('primaryColor'),
      options: primaryColorOptions,
    },
    secondary: {
      type: 'dropdown',
      label: 'Secondary Color',
      name: own('secondaryColor'),
      options: secondaryColorOptions,
    },
  } as const
}
