interface SampleState {
  /** Added to every entry. */
  props?: { required?: boolean; disabled?: boolean; isLoading?: boolean }
  /** `turn` differs from field to field, and each time that the state is shown. */
  value?: (filled: unknown, turn: number) => unknown
  hasErrors?: boolean
}

const filled: SampleState['value'] = (value) => value

/** Values that no field should hold, and that an import may bring all the same. */
const ODD_VALUES = ['🧥'.repeat(5000), { odd: true }, [['nested'], null, 7], true, Number.NaN]

export const sampleStates: Record<string, SampleState> = {
  Empty: {},
  Filled: { value: filled },
  Required: { props: { required: true } },
  Wrong: { props: { required: true }, hasErrors: true },
  Disabled: { props: { disabled: true }, value: filled },
  Loading: { props: { isLoading: true }, value: filled },
  'Odd data': { value: (_, turn) => ODD_VALUES[turn % ODD_VALUES.length] },
}
