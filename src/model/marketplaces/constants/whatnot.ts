export const MAX_TITLE_LENGTH = 1000
export const MAX_DESCRIPTION_LENGTH = 1000

export const WHATNOT = { imageLimit: 8, defaultListingStatus: 'ACTIVE' } as const
export const WHATNOT_SYNC = { itemsPerPage: 50 } as const

export const weightUnitValues = ['POUND', 'OUNCE', 'KILOGRAM', 'GRAM'] as const

/** By Whatnot's category identifier. */
export const SPECIFICS_REQUIRED_BY_CATEGORY = {
  'UHJvZHVjdFRheG9ub215Tm9kZTo5ODY=': { 'product-type': true },
  'UHJvZHVjdFRheG9ub215Tm9kZTo1NDQ=': { 'product-type': true },
  'other-UHJvZHVjdFRheG9ub215Tm9kZTo1NDI=': { 'product-type': true },
} as const

export const hazardousMaterialOptions = [
  { value: 'NOT_HAZARDOUS', label: 'No Hazardous Materials' },
  { value: 'STANDARD', label: 'Contains Hazardous Materials' },
  { value: 'LITHIUM_BATTERY', label: 'Contains Lithium Batteries' },
] as const

export const hazardousMaterialValues = hazardousMaterialOptions.map(({ value }) => value)

export const salesFormatOptions = [
  { value: 'buyItNow', label: 'Buy It Now' },
  { value: 'auction', label: 'Anytime Auction' },
] as const
