/*
 * Lists the templates in a searchable dropdown and opens a new item from the chosen one. Two forms
 * are at work: the surrounding one, asked only whether it holds unsaved data, and a small inner
 * one that holds the choice. With an untouched outer form a choice starts the item at once;
 * otherwise a popup asks for confirmation first.
 */
import { useMemo } from 'react'
import { FormProvider, useForm, useFormState, useWatch } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { Popup } from '#/components/Popup/Popup'
import { colors, layoutStyles } from '#/components/theme'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { useTemplatesSelectors } from '#/item/templates/templatesContexts'

export function TemplateSelector() {
  const { navigate, goBack } = useAppNavigation()
  // Read from the surrounding provider, as no `control` is given. The inner form, created on the
  // next line, has no part in it.
  const { isDirty: hasEnteredData } = useFormState()
  const form = useForm({ defaultValues: { templateID: '' } })
  const chosenID = useWatch({ control: form.control, name: 'templateID' })
  const templates = useTemplatesSelectors().templates()
  const options = useMemo(
    () => templates.map(({ id, name, description }) => ({ value: id, label: name, helper: description })),
    [templates],
  )

  function startFrom(templateID: string) {
    // Emptying `templateID` also hides the popup, whose `show` needs a chosen one. Closing the
    // popup does the same, which takes back the choice and leaves the outer form as it is.
    form.reset()
    goBack()
    navigate('Item', { newItem: true, templateID })
  }

  return (
    <MoveUpOnKeyboardOpen>
      <Container fill paddingH="x4" paddingT="x4" gap="x2" style={layoutStyles.column}>
        <Txt color={colors.blackLightPlus1}>Save time by using a pre-filled item template.</Txt>
        <FormProvider {...form}>
          <DropdownList
            name="templateID"
            label="Template Name"
            placeholder="Search"
            options={options}
            onGetOptionSelected={([chosen]) => chosen && !hasEnteredData && startFrom(String(chosen.value))}
          />
        </FormProvider>
      </Container>
      <Popup show={hasEnteredData && chosenID !== ''} tapShouldClose onClose={() => form.reset()}>
        <Container gap="x2">
          <Txt.Title align="center">Are you sure you want to use a template?</Txt.Title>
          <Txt align="center" color={colors.blackLightPlus1}>
            It appears that you have already added some data to the form. Using a template will override
            everything.
          </Txt>
        </Container>
        <Btn primary text="Use Template" onPress={() => startFrom(chosenID)} />
      </Popup>
    </MoveUpOnKeyboardOpen>
  )
}
