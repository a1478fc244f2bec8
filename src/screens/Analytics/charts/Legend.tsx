import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { colors } from '#/components/theme'

/** A dot in the colour of a line or slice, before the text that names it. */
export function Legend({
  color = colors.blackLightPlus2,
  children,
}: {
  color?: string
  children: ReactNode
}) {
  return (
    <Container horizontal alignItems="center" gap={6}>
      <Container width={10} height={10} borderRadius={5} backgroundColor={color} />
      {children}
    </Container>
  )
}
