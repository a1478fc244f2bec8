import type { ConditionId } from './conditionIds'

type Option = { label: string; tralixId: ConditionId }

/** A marketplace's conditions by its own value and by ours. Where two stand for one of ours, the later wins. */
export function conditionLookUps<Entry extends Option, Value extends string | number>(
  options: readonly Entry[],
  valueIn: (option: Entry) => Value,
) {
  const index = <Key extends string, Cell>(
    keyOf: (option: Entry, position: number) => Key,
    cellOf: (option: Entry) => Cell,
  ) =>
    Object.fromEntries(
      options.map((option, position) => [keyOf(option, position), cellOf(option)]),
    ) as Readonly<Partial<Record<Key, Cell>>>

  const theirs = (option: Entry) => String(valueIn(option))
  const ours = (option: Entry): ConditionId => option.tralixId

  return {
    optionByValue: index(theirs, (option) => option),
    idByValue: index(theirs, ours),
    optionById: index(ours, (option) => option),
    valueById: index(ours, valueIn),
    labelByPosition: index(
      (_, position) => String(position),
      ({ label }) => label,
    ),
  }
}
