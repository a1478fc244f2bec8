/**
 * Says which measurements a Grailed category takes and in which units they can be given. The rows
 * of `measurementOptions` are the single source: the set of measurable categories is derived from
 * them, and `measurementsHelper` filters them by the root it finds in a category path.
 */
export const measureOptions = [
  { value: 'in', label: 'in' },
  { value: 'cm', label: 'cm' },
] as const

/**
 * The same `name` can stand under several categories with a different `id`: 'chest' is 1 for
 * 'tops' and 12 for 'outerwear'. A name alone therefore does not identify a row.
 */
type MeasurementOption = {
  /** Grailed's `measurement_type_id`. */
  id: number
  /** The category root that takes the measurement. */
  category: string
  /** The key of the value in a listing's `measurements`. */
  name: string
  /**
   * Not always the `name` in other letters: 'inseam_length' is shown as 'Inseam / Length'.
   */
  display_name: string
}

/** A category's rows stand in the order in which they are shown and sent. */
export const measurementOptions: readonly MeasurementOption[] = [
  { id: 1, category: 'tops', name: 'chest', display_name: 'Chest' },
  { id: 2, category: 'tops', name: 'length', display_name: 'Length' },
  { id: 3, category: 'tops', name: 'shoulders', display_name: 'Shoulders' },
  { id: 4, category: 'tops', name: 'sleeve_length', display_name: 'Sleeve Length' },
  { id: 5, category: 'tops', name: 'hem', display_name: 'Hem' },
  { id: 6, category: 'bottoms', name: 'waist', display_name: 'Waist' },
  { id: 7, category: 'bottoms', name: 'inseam', display_name: 'Inseam' },
  { id: 8, category: 'bottoms', name: 'leg_opening', display_name: 'Leg Opening' },
  { id: 9, category: 'bottoms', name: 'front_rise', display_name: 'Front Rise' },
  { id: 10, category: 'bottoms', name: 'thigh', display_name: 'Thigh' },
  { id: 11, category: 'bottoms', name: 'knee', display_name: 'Knee' },
  { id: 12, category: 'outerwear', name: 'chest', display_name: 'Chest' },
  { id: 13, category: 'outerwear', name: 'length', display_name: 'Length' },
  { id: 14, category: 'outerwear', name: 'shoulders', display_name: 'Shoulders' },
  { id: 15, category: 'outerwear', name: 'sleeve_length', display_name: 'Sleeve Length' },
  { id: 16, category: 'outerwear', name: 'hem', display_name: 'Hem' },
  { id: 17, category: 'womens_tops', name: 'bust', display_name: 'Bust' },
  { id: 18, category: 'womens_tops', name: 'length', display_name: 'Length' },
  { id: 19, category: 'womens_tops', name: 'shoulders', display_name: 'Shoulders' },
  { id: 20, category: 'womens_tops', name: 'waist', display_name: 'Waist' },
  { id: 21, category: 'womens_tops', name: 'sleeve_length', display_name: 'Sleeve Length' },
  { id: 24, category: 'womens_bottoms', name: 'inseam_length', display_name: 'Inseam / Length' },
  { id: 22, category: 'womens_bottoms', name: 'waist', display_name: 'Waist' },
  { id: 23, category: 'womens_bottoms', name: 'hip', display_name: 'Hip' },
  { id: 25, category: 'womens_bottoms', name: 'leg_opening', display_name: 'Leg Opening' },
  { id: 26, category: 'womens_bottoms', name: 'front_rise', display_name: 'Front Rise' },
  { id: 27, category: 'womens_outerwear', name: 'bust', display_name: 'Bust' },
  { id: 28, category: 'womens_outerwear', name: 'length', display_name: 'Length' },
  { id: 29, category: 'womens_outerwear', name: 'shoulders', display_name: 'Shoulders' },
  { id: 30, category: 'womens_outerwear', name: 'waist', display_name: 'Waist' },
  { id: 31, category: 'womens_outerwear', name: 'sleeve_length', display_name: 'Sleeve Length' },
  { id: 32, category: 'womens_dresses', name: 'bust', display_name: 'Bust' },
  { id: 33, category: 'womens_dresses', name: 'length', display_name: 'Length' },
  { id: 34, category: 'womens_dresses', name: 'shoulders', display_name: 'Shoulders' },
  { id: 35, category: 'womens_dresses', name: 'waist', display_name: 'Waist' },
  { id: 36, category: 'womens_dresses', name: 'sleeve_length', display_name: 'Sleeve Length' },
  { id: 37, category: 'womens_footwear', name: 'heel_height', display_name: 'Heel Height' },
  { id: 40, category: 'womens_bags_luggage', name: 'depth', display_name: 'Depth' },
  { id: 38, category: 'womens_bags_luggage', name: 'height', display_name: 'Height' },
  { id: 39, category: 'womens_bags_luggage', name: 'width', display_name: 'Width' },
  { id: 41, category: 'womens_bags_luggage', name: 'strap_drop', display_name: 'Strap Drop' },
  { id: 42, category: 'womens_jewelry', name: 'chain_length', display_name: 'Chain Length' },
]

/**
 * Derived, so a category counts as measurable as soon as it has a row above, and no second list
 * has to be kept in step.
 */
export const CATEGORIES_MEASUREMENTS: ReadonlySet<string> = new Set(
  measurementOptions.map(({ category }) => category),
)

/**
 * Category identifiers from the root down; null and undefined count as no category.
 */
type CategoryPath = readonly string[] | null | undefined

/**
 * Skips a leading department, because the rows are keyed by the level below it: both ['menswear',
 * 'tops'] and ['tops'] give 'tops'. A missing or empty path gives the empty text.
 */
function getCategoryRoot(path: CategoryPath): string {
  const department = path?.[0]
  // The parentheses make the fallback cover both branches. Without them it would apply to
  // `department` alone, and a path of just ['womenswear'] would give undefined.
  return (department === 'womenswear' || department === 'menswear' ? path?.[1] : department) ?? ''
}

/** Whether a Grailed category takes measurements, and which. */
export function measurementsHelper(path?: CategoryPath) {
  // An unknown root needs no case of its own: the empty text matches no row, so `isMeasurement` is
  // false and `getOptions` gives an empty list.
  const categoryRoot = getCategoryRoot(path)
  return {
    categoryRoot,
    isMeasurement: CATEGORIES_MEASUREMENTS.has(categoryRoot),
    // Filters anew on each call and keeps the order of the table: 'womens_bags_luggage' gives the
    // identifiers 40, 38, 39, 41.
    getOptions: () => measurementOptions.filter(({ category }) => category === categoryRoot),
  }
}
