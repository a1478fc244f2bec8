/*
 * Shows a length beside its limit, while the inputs enforce that limit through `maxLength`.
 */
import { Txt } from '#/components/BaseElements/Txt'

export function CharacterCount({ count, maxCount }: { count: number; maxCount: number }) {
  return <Txt.Hint tabular>{`${count}/${maxCount} Characters`}</Txt.Hint>
}
