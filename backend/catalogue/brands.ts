/*
 * Makes up a fixed list of brand names at load, and lets callers search it or look up one entry.
 * Both take a `BrandValue`, which says what a listing stores for a name, so the same list serves
 * marketplaces that keep names and those that keep numbers.
 */
import type { LabelledValue } from '#/model/item/GeneralDetails'
import { numericId } from './inventedId'
import { rankByWords } from './rankByWords'

const STEMS =
  `Alder Amber Arrow Ash Bay Birch Bramble Briar Cedar Cinder Clover Copper Crane Dune Elm Ember Fable
  Fern Flint Fox Glen Harbor Hazel Heron Ivy Juniper Kestrel Lark Linden Maple Marsh Meadow Moss North Oak
  Otter Pine Quill Raven Reed Ridge Rowan Sable Sage Slate Sparrow Thistle Vale Willow Wren`.split(/\s+/)

// biome-ignore format: three kinds of ending
const ENDINGS = [
  ...'bourne brook croft fell field ford gate haven hurst line mere mont stead vane wick worth'.split(' '),
  ...'Atelier Athletic Ceramics Denim Footwear Goods Home Kids Knitwear Optics Outfitters Row Sound Studio Timeworks Trail'.split(' ').map((word) => ` ${word}`),
  ' & Co.', ' & Daughters', ' & Finch', ' & Loom', ' Supply Co.', ' No. 9', "'s Attic", ' Élan',
]

/** Every stem with every ending: 2,000 names. */
const NAMES = STEMS.flatMap((stem) => ENDINGS.map((ending) => stem + ending)).sort()

const PAGE_SIZE = 50

/** What a marketplace's listing holds for a brand. */
export type BrandValue = (name: string) => string

export const brandByName: BrandValue = (name) => name

/**
 * Follows from the name alone, so it is the same after a restart. It cannot be turned back into a
 * name, which is why `findBrand` computes the value of each name and compares.
 */
export const brandByNumber: BrandValue = (name) => numericId('brand', name)

const toBrand = (brandValue: BrandValue) => (label: string) => ({ label, value: brandValue(label) })

export function searchBrands(brandValue: BrandValue, search: string): LabelledValue[] {
  // An empty search ranks all names alike and so gives the first fifty in sorted order. Cutting
  // before `toBrand` means that at most fifty values are computed.
  return rankByWords(NAMES, search, (name) => ({ name }))
    .slice(0, PAGE_SIZE)
    .map(toBrand(brandValue))
}

/** The brand with this value or, as older listings hold it, with this name. */
export function findBrand(brandValue: BrandValue, wanted: string): LabelledValue | undefined {
  return NAMES.map(toBrand(brandValue)).find(({ label, value }) => value === wanted || label === wanted)
}
