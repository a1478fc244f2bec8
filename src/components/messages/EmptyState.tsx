/*
 * Centres a picture and a text in the room that an empty list or screen leaves. Further props go
 * to `Container` after the defaults, so a caller can change padding or gap. `FailedState` builds
 * on this and adds its role and text colour.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Container, type ContainerProps } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
import { SVGImages } from '../pictures/SVGImages'
import type { SVGImageID } from '../pictures/svgFiles'
import { fontSizes } from '../theme'

interface Props extends ContainerProps {
  picture: SVGImageID
  text: ReactNode
  textColor?: string
}

/** A picture, one sentence and, as children, the button that ends the emptiness. */
export function EmptyState({ picture, text, textColor, children, ...props }: Props) {
  // The spread has to stay before `style`: after it, a caller's style would replace the whole
  // array and the state would no longer grow.
  return (
    <Container centered padding="x6" gap="x6" {...props} style={[styles.state, props.style]}>
      <SVGImages id={picture} size={160} />
      <Txt size={fontSizes.medium} color={textColor} align="center" maxWidth={420} style={styles.sentence}>
        {text}
      </Txt>
      {children}
    </Container>
  )
}

const styles = StyleSheet.create({ state: { flexGrow: 1 }, sentence: { lineHeight: 24 } })
