import { debounce } from 'es-toolkit'
import { useEffect, useMemo, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { useStore } from 'zustand'
import { useWriteField } from '#/forms/values/writeField'
import { type OverrideLink, overrideLink } from './overrideLink'
import { useVestiaireLookUps } from './vestiaireCopies'

/** Longer than the copies take to follow, so that typing alone never brings up "Update". */
const SETTLE_TIME = 200

export interface OverrideFieldState {
  /** The field is out of step. */
  enabled: boolean
  type: OverrideLink['type']
  onReset: () => void
}

/** Whether a general field and its copies have come apart. The caller draws again only when that changes. */
export function useOverrideFieldState(name: string): OverrideFieldState | undefined {
  const { getValues, subscribe } = useFormContext()
  const write = useWriteField()
  const mapped = useStore(useVestiaireLookUps(), (lookUps) => lookUps[name])
  const link = useMemo(() => overrideLink(name, mapped), [name, mapped])
  const [enabled, setEnabled] = useState(false)

  useEffect(() => {
    if (!link) return
    const judge = () => setEnabled(link.corrections(getValues).length > 0)
    const judgeOnceSettled = debounce(judge, SETTLE_TIME)
    const callback = link.type === 'updatable' ? judgeOnceSettled : judge
    const unsubscribe = subscribe({ name: link.paths, formState: { values: true }, callback })
    judge()
    return () => {
      unsubscribe()
      judgeOnceSettled.cancel()
    }
  }, [link, getValues, subscribe])

  if (!link) return undefined
  return {
    enabled,
    type: link.type,
    onReset() {
      // A save leaves out absent values, and the old one would stay.
      for (const { path, value } of link.corrections(getValues)) write(path, value ?? '')
    },
  }
}
