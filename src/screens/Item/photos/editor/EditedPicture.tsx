/*
 * Draws the edited picture as an SVG, where the view box makes the crop and a filter changes the
 * colours, so the source file stays untouched. Through its ref it also saves the drawing as a
 * JPEG.
 */
import { useId, useImperativeHandle, useRef } from 'react'
import { PixelRatio, Platform, View } from 'react-native'
import Svg, { Defs, FeColorMatrix, Filter, Image } from 'react-native-svg'
import { photoAccess } from '#/forms/media/device/photoAccess'
import type { EditedPictureProps } from './EditedPictureProps'
import { colorMatrixOf, cropOf, resultSide } from './photoEdits'

/** Android draws a picture anew at the size that is asked for. iOS gives as many pixels as the view has. */
const SAVES_AT_ANY_SIZE = Platform.OS === 'android'

export function EditedPicture({ picture, edits, side, ref }: EditedPictureProps) {
  const svg = useRef<Svg>(null)
  // Several pictures can be mounted at once, so each needs a filter name of its own, without the
  // punctuation that useId adds.
  const filterID = useId().replace(/\W/g, '')
  const crop = cropOf(edits, picture)
  // Where the view's own pixels are saved, the SVG is laid out this large and scaled down for
  // display: 3000 pixels at a ratio of 3 are 1000 points, shown at 300 by a scale of 0.3.
  const pixels = resultSide(picture)
  // In whole points, since the view drops a fraction.
  const drawnSide = ref && !SAVES_AT_ANY_SIZE ? Math.ceil(pixels / PixelRatio.get()) : side

  useImperativeHandle(ref, () => ({
    async save() {
      const size = SAVES_AT_ANY_SIZE ? { width: pixels, height: pixels } : undefined
      const png = await new Promise<string | undefined>((resolve) => svg.current?.toDataURL(resolve, size))
      if (!png) throw new Error('The edited picture could not be read')
      // Whitespace in the base64 text is taken out before it goes into the data URL.
      return photoAccess.toJpeg(`data:image/png;base64,${png.replace(/\s/g, '')}`, pixels)
    },
  }))

  return (
    <View style={{ width: side, height: side, alignItems: 'center', justifyContent: 'center' }}>
      <View style={{ transform: [{ scale: side / drawnSide }] }}>
        <Svg
          ref={svg}
          width={drawnSide}
          height={drawnSide}
          viewBox={`${crop.x} ${crop.y} ${crop.side} ${crop.side}`}
        >
          <Defs>
            <Filter id={filterID}>
              <FeColorMatrix type="matrix" values={colorMatrixOf(edits)} />
            </Filter>
          </Defs>
          <Image
            href={{ uri: picture.uri }}
            width={picture.width}
            height={picture.height}
            filter={`url(#${filterID})`}
          />
        </Svg>
      </View>
    </View>
  )
}
