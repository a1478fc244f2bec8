import type { FieldEntry } from './fieldKinds'

// Never run: the type check fails when it accepts one of these entries.
// @ts-expect-error There is no such kind.
;({ type: 'slider', name: 'price' }) satisfies FieldEntry
// @ts-expect-error A checkbox has no options.
;({ type: 'checkbox', name: 'returns', options: [] }) satisfies FieldEntry
// @ts-expect-error Brands are those of a marketplace.
;({ type: 'brand', name: 'brand' }) satisfies FieldEntry
