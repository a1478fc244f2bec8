/*
 * Lets the user pick a country and writes the pick straight to the country store, where the forms
 * read it.
 */
import { SegmentedControl } from '#/components/inputs/SegmentedControl'
import { SVGImages } from '#/components/pictures/SVGImages'
import { COUNTRY_OPTIONS } from '#/core/settings/regions'
import { useCountryStore } from '#/core/storage/useCountryStore'

/**
 * Built once when the module loads, since the options depend on no props or state.
 */
const OPTIONS = COUNTRY_OPTIONS.map(({ id, label, colorfulSymbol }) => ({
  value: id,
  label,
  picture: <SVGImages id={colorfulSymbol} style={{ maxWidth: 24, maxHeight: 16 }} />,
}))

export function CountrySelector() {
  const [code, setCode] = useCountryStore()
  return <SegmentedControl accessibilityLabel="Country" options={OPTIONS} value={code} onChange={setCode} />
}
