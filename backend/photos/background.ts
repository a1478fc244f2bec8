import sharp from 'sharp'

type Colour = readonly [red: number, green: number, blue: number]

/** The largest step between neighbours that is still the same surface, as a shadow or a lighting fades. */
const SMOOTH_STEP = 3
/** How far the background's tint, and its brightness in a shadow, may get from those of its corner. */
const MOST_TINT = 9
const DARKEST = 0.62
/** A rendition's canvas, with the noise that JPEG leaves along it. */
const PAPER_WHITE = 246
const SEAM = 3

const distance = (one: Colour, other: Colour) =>
  Math.max(Math.abs(one[0] - other[0]), Math.abs(one[1] - other[1]), Math.abs(one[2] - other[2]))

const brightness = ([red, green, blue]: Colour) => red + green + blue + 1

/** Whether a colour is that of the ground, in other light. */
function isShadeOf(ground: Colour, colour: Colour): boolean {
  const light = brightness(colour) / brightness(ground)
  const lit: Colour = [ground[0] * light, ground[1] * light, ground[2] * light]
  return light >= DARKEST && light <= 1 / DARKEST && distance(lit, colour) <= MOST_TINT
}

/** The picture's pixels, and for each whether it is background: reached from the edge over a plain surface. */
export async function separateBackground(picture: Uint8Array) {
  const { data, info } = await sharp(picture, { autoOrient: true })
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .raw()
    .toBuffer({ resolveWithObject: true })
  const { width, height } = info
  const colourAt = (pixel: number): Colour => [
    data[pixel * 3] ?? 0,
    data[pixel * 3 + 1] ?? 0,
    data[pixel * 3 + 2] ?? 0,
  ]

  const isBackground = new Uint8Array(width * height).fill(1)
  const { left, top, right, bottom } = withoutMargins(width, height, (x, y) =>
    colourAt(y * width + x).every((channel) => channel >= PAPER_WHITE),
  )
  for (let y = top; y <= bottom; y++) isBackground.fill(0, y * width + left, y * width + right + 1)

  for (const corner of [top, bottom].flatMap((y) => [left, right].map((x) => y * width + x))) {
    const ground = colourAt(corner)
    const reached = [corner]
    isBackground[corner] = 1
    for (let pixel = reached.pop(); pixel !== undefined; pixel = reached.pop()) {
      const here = colourAt(pixel)
      for (const neighbour of [pixel - 1, pixel + 1, pixel - width, pixel + width]) {
        if (isBackground[neighbour] !== 0) continue
        const there = colourAt(neighbour)
        if (distance(here, there) > SMOOTH_STEP || !isShadeOf(ground, there)) continue
        isBackground[neighbour] = 1
        reached.push(neighbour)
      }
    }
  }
  return { data, width, height, isBackground, colourAt }
}

/** The photo within a canvas, which is white on two opposite sides of it, or on none. */
function withoutMargins(width: number, height: number, isWhite: (x: number, y: number) => boolean) {
  const margin = (length: number, isWhiteAt: (place: number) => boolean) => {
    let size = 0
    while (size < length / 2 && isWhiteAt(size) && isWhiteAt(length - 1 - size)) size++
    // White all the way is the photo's own background.
    return size === 0 || size + SEAM >= length / 2 ? 0 : size + SEAM
  }
  const left = margin(width, (x) => isWhite(x, 0))
  const top = margin(height, (y) => isWhite(0, y))
  return { left, top, right: width - 1 - left, bottom: height - 1 - top }
}

/** Stands in for a real remover: it finds a plain background only. Gives a PNG. */
export async function replaceBackground(picture: Uint8Array, colour: string): Promise<Uint8Array> {
  const { data, width, height, isBackground } = await separateBackground(picture)
  const mask = sharp(
    isBackground.map((is) => (is ? 0 : 255)),
    { raw: { width, height, channels: 1 } },
  )
  // Without the specks that noise leaves standing.
  const opacity = await mask.median(7).toColourspace('b-w').raw().toBuffer()
  const cutOut = await sharp(data, { raw: { width, height, channels: 3 } })
    .joinChannel(opacity, { raw: { width, height, channels: 1 } })
    .raw()
    .toBuffer()
  return sharp(cutOut, { raw: { width, height, channels: 4 } })
    .flatten({ background: colour })
    .png()
    .toBuffer()
}
