/*
 * Edits the first and last name and sends just the changed ones to the user API. The form starts
 * from the user's stored names, and a successful save makes the submitted names its new starting
 * point. The outcome of the last attempt decides which alert appears under the fields.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { pickBy } from 'es-toolkit'
import { useState } from 'react'
import { useForm } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { FormInput } from '#/components/inputs/FormInput'
import { Alert } from '#/components/messages/Alert'
import { handleException } from '#/core/errors/handleException'
import type { SessionUser } from '#/core/session/UserData'
import { useUserAPI } from '#/core/session/useUserAPI'
import { nameSchema } from '#/screens/Auth/accountSchemas'

export function NameForm({ user }: { user: SessionUser }) {
  const { updateUserData } = useUserAPI()
  // Undefined means no finished attempt, an empty object a success, and one with an error a
  // failure.
  const [outcome, setOutcome] = useState<{ error?: string }>()
  const { control, handleSubmit, reset, formState } = useForm({
    resolver: yupResolver(nameSchema),
    // Not `values`: the profile shows a write at once, also one that is then refused.
    defaultValues: { firstName: user.firstName ?? '', lastName: user.lastName ?? '' },
  })
  // The dirty fields pick what is sent: changing Ann Lee to Anna Lee submits firstName alone.
  const { dirtyFields, isDirty, isSubmitting } = formState

  const save = handleSubmit(async (name) => {
    setOutcome(undefined)
    try {
      // Another device may have changed the other one meanwhile.
      await updateUserData(
        user.uid,
        pickBy(name, (_, field) => Boolean(dirtyFields[field])),
      )
      // Makes the saved names the new defaults, which clears isDirty. That turns Save off and lets
      // the success alert show, until the next edit hides it.
      reset(name)
      setOutcome({})
    } catch (error) {
      // Without a reset the fields stay dirty, so the user can press Save again.
      setOutcome({ error: handleException(error).message })
    }
  })

  return (
    <Card gap="x4">
      <FormInput control={control} name="firstName" label="First name" autoComplete="given-name" />
      <FormInput control={control} name="lastName" label="Last name" autoComplete="family-name" />
      {outcome?.error && <Alert error text={outcome.error} />}
      {outcome && !outcome.error && !isDirty && <Alert success iconName="check" text="Your name is saved." />}
      <Btn
        primary
        text={isSubmitting ? 'Saving' : 'Save'}
        disabled={!isDirty || isSubmitting}
        onPress={save}
      />
    </Card>
  )
}
