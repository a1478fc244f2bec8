import { type ComponentType, useEffect } from 'react'
import { handleException } from '#/core/errors/handleException'
import { colors } from '../theme'
import { Txt, type TxtProps } from './Txt'

interface Props extends Omit<TxtProps, 'children'> {
  Component?: ComponentType<TxtProps>
  children?: string
}

const MARKED = /<em>(.*?)<\/em>/is
const MARK = /<\/?em>/i

/** Draws what stands between `<em>` and `</em>` as a search hit. The text is split, never read as markup. */
export function TextHighlight({ Component = Txt, children: text = '', ...props }: Props) {
  // Every second piece is a hit.
  const pieces = text.split(MARKED)
  const unmatched = pieces.some((piece) => MARK.test(piece))

  useEffect(() => {
    if (unmatched) handleException(new Error(`Unmatched highlight mark in "${text}"`))
  }, [unmatched, text])

  if (unmatched || pieces.length === 1) return <Component {...props}>{text}</Component>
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
