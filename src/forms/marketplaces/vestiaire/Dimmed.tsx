/*
 * Wraps its children in a group that, while `isDimmed`, fades to 0.2 opacity and is marked
 * disabled for assistive technology.
 */
import type { PropsWithChildren } from 'react'
import { Container } from '#/components/BaseElements/Container'

export function Dimmed({ isDimmed, ...props }: PropsWithChildren<{ isDimmed: boolean; testID?: string }>) {
  return (
    <Container
      role="group"
      aria-disabled={isDimmed}
      gap="x4"
      style={isDimmed && { opacity: 0.2 }}
      {...props}
    />
  )
}
