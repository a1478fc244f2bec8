import { useState } from 'react'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { handleException } from '#/core/errors/handleException'

/** An entry's work: tells whether it is under way, and shows its failure in the sheet. */
export function useSettingsAction(action: () => Promise<unknown>) {
  const { setView } = usePopupActions()
  const [busy, setBusy] = useState(false)

  async function run() {
    setBusy(true)
    try {
      await action()
    } catch (error) {
      setView({ view: 'tooltipHelper', props: { text: handleException(error).message } })
    } finally {
      setBusy(false)
    }
  }

  return { busy, run }
}
