/*
 * Edits a dimension as a number and brings it within 1 to 1000 when the editor closes. Keys pass
 * through `currencyNormalize` alone; the limits wait for the unmount.
 */
import { clamp } from 'es-toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { currencyNormalize } from '#/core/forms/typingFilters'
import { asText } from '#/core/text/asText'
import { TextField } from '#/forms/fields/text/TextField'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { readField } from '#/forms/values/readField'
import { useWriteField } from '#/forms/values/writeField'

/**
 * An empty text stays empty instead of becoming "1". Otherwise "0" gives "1", "1500" gives "1000"
 * and "12." gives "12".
 */
const withinLimits = (typed: string) => typed && String(clamp(Number(typed), 1, 1000))

/** The limits apply when the editor is left: at each key they would keep "12." from becoming "12.5". */
function DimensionScreen(field: FieldProps) {
  const form = useFormContext()
  const write = useWriteField()
  const read = () => asText(readField(form, field.name))
  const [atOpening] = useState(read)

  // A value that was not changed is left as it was, even outside the limits, so merely opening the
  // editor writes nothing.
  const settle = useEffectEvent(() => {
    if (read() !== atOpening) write(field.name, withinLimits(read()))
  })
  useEffect(() => () => settle(), [])

  return <TextField.Screen {...field} keyboardType="numeric" transform={(text) => currencyNormalize(text)} />
}

export const VCDimensionField: IsolatedField<FieldProps> = { View: TextField.View, Screen: DimensionScreen }
