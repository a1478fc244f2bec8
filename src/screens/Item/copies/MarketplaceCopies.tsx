import { cloneDeep } from 'es-toolkit'
import { useLayoutEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { BelowTheFold } from '#/components/layout/BelowTheFold'
import { useOpenedValues } from '#/forms/overrides/openedValues'
import { SizeCopies } from '#/forms/size/SizeCopies'
import { usePartIsToCome } from '#/forms/values/beforeSave'
import { useOverrideAllFields } from './useOverrideAllFields'

function LookUps() {
  useOverrideAllFields()
  return <SizeCopies />
}

function LookUpsToCome() {
  usePartIsToCome()
  return null
}

/** Keeps the marketplaces' copies in step with the general form. They show nowhere on the first screen. */
export function MarketplaceCopies() {
  const { getValues } = useFormContext()
  const opened = useOpenedValues()

  // Cloned, so that later edits in the form cannot change what counts as the opened value.
  useLayoutEffect(
    () => opened.setState(cloneDeep({ generalDetails: getValues('generalDetails') })),
    [opened, getValues],
  )

  return (
    <BelowTheFold meanwhile={<LookUpsToCome />}>
      <LookUps />
    </BelowTheFold>
  )
}
