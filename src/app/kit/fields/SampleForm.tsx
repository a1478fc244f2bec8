/*
 * Draws the sample fields by section and lets a row of buttons put them into a named state. A
 * state acts in two ways: show writes its values and errors into the form once, on the press,
 * while its props are merged into the entries on each render through shown. The form comes from
 * context, so a FormProvider must stand above.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useFormContext, useWatch } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { colors } from '#/components/theme'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { FormSection } from '#/forms/frame/FormSection'
import { plainPath } from '#/forms/values/keyedPath'
import { useWriteField } from '#/forms/values/writeField'
import { useLoadedLabels } from '#/item/labels/labelsContexts'
import { Shelf } from '../Shelf'
import { SampleSpecifics } from './SampleSpecifics'
import { OWN_LABELS, sampleFields } from './sampleFields'
import { sampleStates } from './sampleStates'

/**
 * The sections as one list, in table order. A sample's index here sets both its order and its odd
 * value; indexOf finds it by identity, so the tuples must not be copied.
 */
const SAMPLES = Object.values(sampleFields).flat()

/**
 * A component of its own, so that watching the whole form renders only this text again on a
 * change. JSON has no NaN, so that odd value reads as null here.
 */
function StoredValues() {
  return (
    <FormSection title="What the form holds">
      <Txt.Small padding="x3" backgroundColor={colors.white} testID="stored-values">
        {JSON.stringify(useWatch(), null, 2)}
      </Txt.Small>
    </FormSection>
  )
}

export function SampleForm() {
  const { reset, setError } = useFormContext()
  const write = useWriteField()
  const isFocused = useIsFocused()
  const [shown, setShown] = useState('Empty')
  const [turn, setTurn] = useState(0)
  // Until the labels have loaded this is empty, and a filled form then gets an empty list of
  // labels.
  const labelIds = (useLoadedLabels() ?? []).map(({ id }) => id)

  function show(state: string) {
    const { value, hasErrors } = sampleStates[state] ?? {}
    // Clears the values and errors of the state before, since the loop writes only what the new
    // state defines.
    reset({})
    SAMPLES.forEach(([{ name, ...entry }, filled], index) => {
      const label = 'label' in entry ? entry.label : 'Color'
      // Adding the index gives neighbours different odd values: with five of them, index 7 at turn
      // 0 takes number 7 % 5 = 2, the nested list, and at turn 1 number 3, true.
      if (value) write(name, value(filled === OWN_LABELS ? labelIds : filled, turn + index))
      if (hasErrors) setError(plainPath(name), { message: `${label} is a required field` })
    })
    setShown(state)
    setTurn(turn + 1)
  }

  // The state's props are spread after the entry's own and so win over them. StoredValues is
  // unmounted while an editor covers this screen.
  return (
    <Page>
      <Shelf>
        {Object.keys(sampleStates).map((state) => (
          <Btn
            key={state}
            small
            blue={state === shown}
            outlineBlackLightPlus1={state !== shown}
            text={state}
            onPress={() => show(state)}
          />
        ))}
      </Shelf>
      {Object.entries(sampleFields).map(([title, samples]) => (
        <BaseItemSectionForm
          key={title}
          title={title}
          fieldsProps={samples.map((sample) => ({
            ...sample[0],
            ...sampleStates[shown]?.props,
            // Two apart, since colours take two places.
            order: SAMPLES.indexOf(sample) * 2,
          }))}
        />
      ))}
      <SampleSpecifics readonly={sampleStates[shown]?.props?.disabled} />
      {isFocused && <StoredValues />}
    </Page>
  )
}
