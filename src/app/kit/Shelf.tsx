/*
 * Lays its children out in a wrapping row; the caller's props come last and override the defaults.
 */
import { Container, type ContainerProps } from '#/components/BaseElements/Container'

/** Samples side by side. */
export function Shelf(props: ContainerProps) {
  return <Container horizontal flexWrap="wrap" alignItems="center" gap="x2" {...props} />
}

export const doNothing = () => {}
