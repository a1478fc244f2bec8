/*
 * Builds two filled triangles that take the `size` and `color` of a Lucide icon; its other props
 * have no effect here.
 */
import type { LucideProps } from 'lucide-react-native'
import Svg, { Path } from 'react-native-svg'

function triangle(outline: string) {
  return function Triangle({ size, color }: LucideProps) {
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path d={outline} fill={color} />
      </Svg>
    )
  }
}

/**
 * Y grows downwards: from the base at 15.5 the tip lies 7 higher, at (12, 8.5).
 */
export const TriangleUp = triangle('M7 15.5h10l-5-7z')
export const TriangleDown = triangle('M7 8.5h10l-5 7z')
