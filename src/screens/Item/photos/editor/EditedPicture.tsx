import { useId, useImperativeHandle, useRef } from 'react'
import { PixelRatio, View } from 'react-native'
import Svg, { Defs, FeColorMatrix, Filter, Image } from 'react-native-svg'
import { photoAccess } from '#/forms/media/device/photoAccess'
import type { EditedPictureProps } from './EditedPictureProps'
import { colorMatrixOf, cropOf, resultSide } from './photoEdits'

export function EditedPicture({ picture, edits, side, ref }: EditedPictureProps) {
  const svg = useRef<Svg>(null)
  const filterID = useId().replace(/\W/g, '')
  const crop = cropOf(edits, picture)
  // The view hands back as many pixels as it has. So one that is saved is drawn at full size, and shrunk.
  const drawnSide = ref ? resultSide(picture) / PixelRatio.get() : side

  useImperativeHandle(ref, () => ({
    async save() {
      const png = await new Promise<string | undefined>((resolve) => svg.current?.toDataURL(resolve))
      if (!png) throw new Error('The edited picture could not be read')
      return photoAccess.toJpeg(`data:image/png;base64,${png.replace(/\s/g, '')}`, resultSide(picture))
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
