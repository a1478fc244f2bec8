/*
 * Works out a photo's colours and outline from its pixels. The picture is shrunk,
 * separateBackground marks its ground, and the pixels left over are used twice: grouped by nearest
 * palette colour for the shares, and projected onto columns and rows for the shape. Pixel numbers
 * run row by row through the shrunken picture.
 */
import { minBy } from 'es-toolkit'
import sharp from 'sharp'
import { separateBackground } from './background'

/** The general form's colours, as they look on goods in a photo. */
const PALETTE = {
  Black: [30, 30, 34],
  Gray: [128, 128, 128],
  White: [245, 245, 245],
  Beige: [218, 202, 172],
  Brown: [125, 75, 42],
  Red: [190, 45, 45],
  Orange: [235, 130, 45],
  Yellow: [235, 200, 60],
  Green: [90, 140, 95],
  Blue: [68, 98, 148],
  Purple: [115, 70, 150],
  Pink: [235, 150, 175],
} as const

type ColourName = keyof typeof PALETTE

export interface PhotoFacts {
  /** Of what stands before the background, the commonest first. */
  colours: ColourName[]
  shape: 'tall' | 'wide' | 'square'
}

const NAMES = Object.keys(PALETTE) as ColourName[]
const SIDE = 200
const LEAST_SHARE = 0.08

export async function describePhoto(picture: Uint8Array): Promise<PhotoFacts> {
  // 'inside' keeps the proportions that the shape is read from: 400x200 becomes 200x100.
  const small = await sharp(picture).resize(SIDE, SIDE, { fit: 'inside' }).png().toBuffer()
  const { width, isBackground, colourAt } = await separateBackground(small)
  const all = [...isBackground.keys()]
  const standingOut = all.filter((pixel) => !isBackground[pixel])
  // A close-up is all one surface.
  const goods = standingOut.length > 0 ? standingOut : all

  const byName = Map.groupBy(goods, (pixel) => {
    const [red, green, blue] = colourAt(pixel)
    return minBy(NAMES, (name) =>
      Math.hypot(PALETTE[name][0] - red, PALETTE[name][1] - green, PALETTE[name][2] - blue),
    )
  })
  const shareOf = (name: ColourName) => (byName.get(name)?.length ?? 0) / goods.length
  // Counts the different columns or rows that hold goods, so gaps between them add nothing. Goods
  // in 60 columns and 100 rows give an aspect of 0.6, which is tall.
  const extent = (along: (pixel: number) => number) => new Set(goods.map(along)).size
  const aspect = extent((pixel) => pixel % width) / extent((pixel) => Math.floor(pixel / width))

  return {
    colours: NAMES.filter((name) => shareOf(name) >= LEAST_SHARE).sort(
      (one, other) => shareOf(other) - shareOf(one),
    ),
    shape: aspect < 0.8 ? 'tall' : aspect > 1.4 ? 'wide' : 'square',
  }
}
