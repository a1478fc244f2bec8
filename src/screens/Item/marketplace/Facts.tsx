/*
 * Supplies a wrapping row and its half-width cells for titled values. Strings get small selectable
 * text and a test ID; other children are placed as they come.
 */
import type { PropsWithChildren } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'

/** Two to a line. */
export function Facts({ children }: PropsWithChildren) {
  return (
    <Container horizontal flexWrap="wrap" style={{ rowGap: 16 }}>
      {children}
    </Container>
  )
}

/** A fact without a value is left out. */
export function Fact({ title, children }: PropsWithChildren<{ title: string }>) {
  // The test is for falsiness, so undefined, false and an empty string drop the title as well. An
  // element counts as a value even if it draws nothing.
  if (!children) return null
  return (
    <Container width="50%" alignItems="flex-start" gap="x1" paddingR="x2">
      <Txt.Hint bold>{title}</Txt.Hint>
      {typeof children === 'string' ? (
        <Txt.Small selectable maxWidth="100%" testID={`${title}-value`}>
          {children}
        </Txt.Small>
      ) : (
        children
      )}
    </Container>
  )
}
