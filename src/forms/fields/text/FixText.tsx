import { Txt } from '#/components/BaseElements/Txt'

/** A currency symbol or unit that stands fixed at one end of an input. */
export function FixText({ children }: { children: string }) {
  return <Txt bold>{children}</Txt>
}
