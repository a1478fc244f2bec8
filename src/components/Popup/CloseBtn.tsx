/*
 * Lays out a line with optional content at the start and a text button at the end; the filling box
 * between them keeps the button in place even when `left` is empty.
 */
import type { ReactNode } from 'react'
import { Container } from '../BaseElements/Container'
import { LinkButton } from '../inputs/LinkButton'
import { borderLineStyles, sizes } from '../theme'

interface Props {
  onPress: () => void
  text?: string
  accessibilityLabel?: string
  disabled?: boolean
  testID?: string
  /** Drawn at the other end of the line. */
  left?: ReactNode
  /**
   * The line along the bottom edge, drawn unless this is false.
   */
  rule?: boolean
}

/** The top line of a sheet. */
export function CloseBtn({ text = 'Close', testID, left, rule = true, ...button }: Props) {
  return (
    <Container
      horizontal
      alignItems="center"
      minHeight={sizes.x16}
      paddingL="x4"
      style={rule && borderLineStyles.bottomOnly}
    >
      <Container fill horizontal>
        {left}
      </Container>
      <LinkButton text={text} textTestID={testID} paddingH="x4" {...button} />
    </Container>
  )
}
