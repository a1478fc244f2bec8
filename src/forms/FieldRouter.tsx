import { Txt } from '#/components/BaseElements/Txt'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { kindOf } from './fieldKinds'
import { FieldWrapper } from './frame/FieldWrapper'
import { useOpenedFields } from './frame/openedFields'
import { useEditorHoldsSaves } from './values/beforeSave'

/** The screen of the route "Field", which every stack that holds a form has, under that form's provider. */
export function FieldRouter({ route: { params } }: ScreenProps<'Field'>) {
  useEditorHoldsSaves()
  const field = useOpenedFields().getState()[params.name] ?? params
  const kind = kindOf(field)
  if (!kind?.Screen) return <Txt padding="x4">Not implemented</Txt>
  return (
    <FieldWrapper field={field} hasKeyboard={kind.hasKeyboard?.(field)}>
      <kind.Screen {...field} />
    </FieldWrapper>
  )
}
