import { clamp } from 'es-toolkit'

export interface Size {
  width: number
  height: number
}

/** Each from -1 to 1. */
interface Adjustments {
  brightness: number
  contrast: number
  saturation: number
}

export interface PhotoEdits extends Adjustments {
  /** How many times the crop is smaller than the largest square of the picture. */
  zoom: number
  /** Where the crop lies in the room that it has, from 0 (left, top) to 1. */
  pan: { x: number; y: number }
  filter: FilterName
}

export const NO_EDITS: PhotoEdits = {
  zoom: 1,
  pan: { x: 0.5, y: 0.5 },
  brightness: 0,
  contrast: 0,
  saturation: 0,
  filter: 'Original',
}

export const MAX_ZOOM = 3

/** Adjustments on top of the seller's own, and a gain for red, green and blue. None tints a white background. */
export const FILTERS = {
  Original: {},
  Vivid: { contrast: 0.25, saturation: 0.4 },
  Warm: { gains: [1.16, 1.06, 1] },
  Cool: { gains: [1, 1.05, 1.16] },
  Mono: { contrast: 0.15, saturation: -2 },
} satisfies Record<string, Partial<Adjustments> & { gains?: number[] }>

export type FilterName = keyof typeof FILTERS

/** The share of red, green and blue in how bright a colour looks. */
const LUMA = [0.2126, 0.7152, 0.0722]

/** All that is done to the colours, as the four rows of five that an SVG colour matrix has. */
export function colorMatrixOf(edits: PhotoEdits): number[] {
  const filter: Partial<Adjustments> & { gains?: number[] } = FILTERS[edits.filter]
  const total = (name: keyof Adjustments) => edits[name] + (filter[name] ?? 0)
  const saturation = Math.max(0, 1 + total('saturation'))
  const contrast = 1 + total('contrast') / 2
  const brightness = 1 + total('brightness') / 2

  const rows = LUMA.flatMap((_, row) => {
    const gain = brightness * (filter.gains?.[row] ?? 1)
    const mix = LUMA.map((share, column) => (1 - saturation) * share + (row === column ? saturation : 0))
    return [...mix.map((share) => share * contrast * gain), 0, ((1 - contrast) / 2) * gain]
  })
  return [...rows, 0, 0, 0, 1, 0]
}

/** The side of the edited picture, whatever the crop. */
export const resultSide = ({ width, height }: Size) => Math.min(width, height)

/** The square that is kept, in the picture's pixels. */
export function cropOf({ zoom, pan }: PhotoEdits, picture: Size) {
  const side = resultSide(picture) / zoom
  return { x: (picture.width - side) * pan.x, y: (picture.height - side) * pan.y, side }
}

/** The crop's place once the picture has been dragged by these shares of what is shown. */
export function panAfterDrag(
  edits: PhotoEdits,
  picture: Size,
  right: number,
  down: number,
): PhotoEdits['pan'] {
  const { side } = cropOf(edits, picture)
  const move = (from: number, by: number, room: number) =>
    room > 0 ? clamp(from - (by * side) / room, 0, 1) : from
  return {
    x: move(edits.pan.x, right, picture.width - side),
    y: move(edits.pan.y, down, picture.height - side),
  }
}
