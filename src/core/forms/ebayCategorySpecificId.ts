const ENCODED_POINT = 'πππ'

/** A point in a field's name would nest the field, and eBay's item specifics may have one in their id. */
export function ebayCategorySpecificId(id: string | number) {
  return {
    encode: () => String(id).replaceAll('.', ENCODED_POINT),
    decode: () => String(id).replaceAll(ENCODED_POINT, '.'),
  }
}
