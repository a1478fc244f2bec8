/*
 * Watches both colour values of a form and filters the one list of colours twice, crosswise.
 */
import { useMemo } from 'react'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { generalDetailsPath, marketplacePath } from '#/model/fieldPaths'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import { generalColors } from './generalColors'

/**
 * `path` is that of the other field. If it holds no listed value, nothing is removed. The memo
 * keeps the list's identity until `colors` or the other field's value changes, so pass a stable
 * `colors`.
 */
function useColorsBesides(colors: readonly DropdownOption[], path: string) {
  const taken = useFieldValue(path)
  return useMemo(() => colors.filter(({ value }) => value !== taken), [colors, taken])
}

/** Keeps a form's two colours apart: each list lacks the colour that the other field holds. */
export function useCheckColorsMatch(formID: MarketplaceOrGeneral, colors = generalColors) {
  const pathOf = formID === 'general' ? generalDetailsPath : marketplacePath[formID].getOverrideName
  return {
    primaryColorOptions: useColorsBesides(colors, pathOf('secondaryColor')),
    secondaryColorOptions: useColorsBesides(colors, pathOf('primaryColor')),
  }
}
