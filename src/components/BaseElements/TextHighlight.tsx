import type { ComponentType } from 'react'
import { colors } from '../theme'
import { Txt, type TxtProps } from './Txt'

interface Props extends Omit<TxtProps, 'children'> {
  Component?: ComponentType<TxtProps>
  children?: string
}

/** A pair with no mark inside. A mark without a partner is part of what the seller wrote. */
const MARKED = /<em>((?:(?!<\/?em>).)*)<\/em>/is

/** Draws what stands between `<em>` and `</em>` as a search hit. The text is split, never read as markup. */
export function TextHighlight({ Component = Txt, children: text = '', ...props }: Props) {
  // Every second piece is a hit.
  const pieces = text.split(MARKED)

  if (pieces.length === 1) return <Component {...props}>{text}</Component>
  return (
    <Component {...props}>
      {pieces.map((piece, index) =>
        index % 2 === 0 ? (
          piece
        ) : (
          <Txt key={index} bold color={colors.primary}>
            {piece}
          </Txt>
        ),
      )}
    </Component>
  )
}
