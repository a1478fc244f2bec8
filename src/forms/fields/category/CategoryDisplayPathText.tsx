/*
 * Draws a category path as one text, the ancestors in one colour and the last name set off in
 * another.
 */
import { Txt, type TxtProps } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'

export const PATH_SEPARATOR = ' > '

interface Props extends TxtProps {
  displayPath: readonly string[]
  /** Draws the last name bold and in this colour. */
  leafColor?: string
}

export function CategoryDisplayPathText({ displayPath, leafColor, ...props }: Props) {
  // Each ancestor brings its own separator: three names give two separators, a single name none.
  const ancestors = displayPath.slice(0, -1).map((name) => name + PATH_SEPARATOR)
  return (
    <Txt color={colors.blackLightPlus1} flexShrink={1} {...props}>
      {ancestors.join('')}
      <Txt bold={Boolean(leafColor)} color={leafColor ?? colors.tralixBlack}>
        {displayPath.at(-1)}
      </Txt>
    </Txt>
  )
}
