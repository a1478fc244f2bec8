/*
 * Sets up the template form with its limits, validation and starting values. Typing a description
 * also validates the name, so a missing name shows up early.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { useEffect } from 'react'
import { useForm } from 'react-hook-form'
import { type InferType, object, string } from 'yup'
import type { ItemTemplate } from '#/item/templates/ItemTemplate'

/**
 * Read by the schema and by the input fields alike.
 */
export const MAX_LENGTH = { name: 50, description: 150 }

const limitedText = (field: keyof typeof MAX_LENGTH) =>
  string()
    .defined()
    .max(
      MAX_LENGTH[field],
      ({ max, value }) =>
        `Max ${max} characters for the template ${field}. You are at ${value.length} characters.`,
    )

/**
 * A name of three spaces fails the pattern, while an empty description passes. A name of 53
 * characters is told the maximum is 50 and that it is at 53.
 */
const templateSchema = object({
  name: limitedText('name').matches(/\S/, 'Template Name is a required field'),
  description: limitedText('description'),
})

export type TemplateFormValues = InferType<typeof templateSchema>

export function useTemplateForm(edited?: ItemTemplate) {
  // Mode 'all' validates on change and on blur, before any save.
  const form = useForm({
    resolver: yupResolver(templateSchema),
    mode: 'all',
    shouldFocusError: false,
    defaultValues: { name: edited?.name ?? '', description: edited?.description ?? '' },
  })
  const { subscribe, trigger } = form

  // A description alone cannot be saved, and the name's row is to say why.
  useEffect(
    () =>
      subscribe({ name: 'description', formState: { values: true }, callback: () => void trigger('name') }),
    [subscribe, trigger],
  )

  return form
}
