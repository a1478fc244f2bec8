/*
 * Hosts the template form as a small stack: the name and description screen, and a screen for a
 * single field. It owns the form, the save function and the leave guard, and shares the form with
 * both screens through FormProvider. The store supplies the template to edit on entry and later
 * the status of the save, which drives the spinner, the "Done!" notice and the return to the
 * previous screen.
 */
import { useLayoutEffect, useState } from 'react'
import { FormProvider } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { useLeaveGuard } from '#/components/leaveGuard/useLeaveGuard'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { Stack } from '#/components/navigation/Stack'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useDelayed } from '#/core/hooks/useDelayed'
import { FieldRouter } from '#/forms/FieldRouter'
import { useTemplatesActions, useTemplatesSelectors } from '#/item/templates/templatesContexts'
import { TemplateFieldsScreen } from './TemplateFieldsScreen'
import { useSaveTemplate } from './useSaveTemplate'
import { useTemplateForm } from './useTemplateForm'

/**
 * How long "Done!" stays visible before the form closes.
 */
const DONE_SHOWN_MS = 500

/** Makes a template of the route's `item`. Without one it edits the store's template to update. */
export function TemplateFormRouter({ route }: ScreenProps<'TemplateFormRouter'>) {
  const { goBack } = useAppNavigation()
  const { resetUpdating } = useTemplatesActions()
  const { status, templateToUpdate } = useTemplatesSelectors().updating()
  const item = route.params?.item
  // Kept from the first render, because the store is reset right after mounting; reading it live
  // could turn Edit into Create midway. A route item takes precedence over a template left in the
  // store.
  const [edited] = useState(item ? undefined : templateToUpdate)
  const mode = edited ? 'Edit' : 'Create'
  const form = useTemplateForm(edited)
  // An edit passes on the whole existing template as the base, a new one just its item, or an
  // empty item if the route has none.
  const save = useSaveTemplate(form, edited ?? { item: item ?? {} })
  // A saved form still differs from its defaults, so isDirty alone would make the guard question
  // the automatic return after 'updated'.
  const { question } = useLeaveGuard(form.formState.isDirty && status !== 'updated', {
    subject: 'template',
    save,
  })

  // The form has its own copy now, so no way of leaving it can pass a template or an outcome on to the next.
  useLayoutEffect(() => void resetUpdating(), [resetUpdating])
  // Leaves the form 500 ms after the status becomes 'updated'; a failed save keeps it open.
  useDelayed(status === 'updated', DONE_SHOWN_MS, goBack)

  return (
    <Container fill>
      <FormProvider {...form}>
        <Stack.Navigator screenOptions={defaultScreenOptions}>
          <Stack.Screen
            name="TemplateForm"
            options={{
              title: `${mode} Template`,
              headerLeft: createBackButton({ forceAllowGoBack: true, onPress: goBack }),
            }}
          >
            {() => <TemplateFieldsScreen mode={mode} onSave={save} />}
          </Stack.Screen>
          <Stack.Screen
            name="Field"
            component={FieldRouter}
            options={({ route: field }) => ({ title: `${mode} ${field.params.label}` })}
          />
        </Stack.Navigator>
      </FormProvider>
      {question}
      {!question && status === 'updating' && <LoadingSpinner text="saving..." />}
      {status === 'updated' && <LoadingSaved text="Done!" />}
    </Container>
  )
}
