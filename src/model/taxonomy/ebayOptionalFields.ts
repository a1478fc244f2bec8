/** eBay category identifiers from the root down. */
type CategoryPath = readonly string[]

const optionalBrandCategories: CategoryPath[] = [
  ['267'],
  ['1'],
  ['64482'],
  ['11233'],
  ['220', '2536', '183454'],
  ['1', '182982', '183050'],
  ['64482', '212', '261328'],
]

const optionalColorCategories: CategoryPath[] = [
  ['281', '260324', '260325'],
  ['11450', '260010', '4251', '179247'],
  ['11450', '260012', '4250', '179239'],
  ['11450', '171146', '260015', '15628'],
  ['11450', '171146', '260013', '57881'],
  ['888', '15273', '158913'],
  ['888', '1492', '179978'],
  ['267'],
  ['1'],
  ['45100'],
  ['64482'],
  ['14339'],
  ['293'],
  ['12576'],
  ['11700'],
  ['58058'],
  ['619'],
  ['11233'],
  ['220'],
  ['316'],
]

const OPTIONAL_UNDER = { brand: optionalBrandCategories, color: optionalColorCategories }

const matchesSequence = (sequence: CategoryPath, path: CategoryPath) =>
  sequence.every((id, level) => id === path[level])

/** eBay wants a brand and a colour everywhere but in some branches of its category tree. */
export function isFieldRequired(field: 'brand' | 'color', path?: CategoryPath): boolean {
  return !path || !OPTIONAL_UNDER[field].some((sequence) => matchesSequence(sequence, path))
}
