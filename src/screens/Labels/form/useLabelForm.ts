/*
 * Sets up the label form's starting values and its validation, which wants a name that no other
 * label has and one of the offered colours.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { sample } from 'es-toolkit'
import { useForm } from 'react-hook-form'
import { object, string } from 'yup'
import { labelNamed } from '#/item/labels/labelLists'
import type { UserLabel } from '#/model/UserLabel'
import { DEFAULT_LABEL_COLOR_OPTIONS } from './labelColors'

const COLORS = DEFAULT_LABEL_COLOR_OPTIONS.map(({ value }) => value)

/** `labels` are all of the seller's, and `given` is what the form starts with. */
export function useLabelForm(labels: readonly UserLabel[], given: Partial<UserLabel> = {}) {
  // Leaves out the edited label, so that it may keep its own name. Without a given id, nothing is
  // left out.
  const others = labels.filter(({ id }) => id !== given.id)
  const schema = object({
    name: string()
      .defined()
      .test('unique', 'already exists, please type a different name.', (name) => !labelNamed(others, name)),
    color: string().required().oneOf(COLORS, 'Choose one of these to save the label.'),
  })

  // `||` also replaces an empty colour by a random one. The form keeps its first pick, though
  // `sample` may run again on later renders.
  return useForm({
    resolver: yupResolver(schema),
    defaultValues: { name: given.name ?? '', color: given.color || sample(COLORS) },
  })
}
