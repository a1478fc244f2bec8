/*
 * Drives the popups and the progress of deleting a label. `openMenu` shows the label's actions,
 * whose `dispatch` swaps that popup for a confirmation, and confirming closes it and runs
 * `deleteLabel`. The `deletion` state follows along: undefined when idle, then running, then done
 * or failed.
 */
import { useState } from 'react'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useDelayed } from '#/core/hooks/useDelayed'
import { useLabelsAPI } from '#/item/labels/useLabelsAPI'
import type { LabelEntry } from './useLabelEntries'

const CONFIRMATION_MS = 1000

/** Opens a label's actions, and follows the deletion to which they may lead. */
export function useLabelMenu() {
  const { setView, removeView } = usePopupActions()
  const { deleteLabel } = useLabelsAPI()
  const [deletion, setDeletion] = useState<'running' | 'done' | 'failed'>()
  const dismissDeletion = () => setDeletion(undefined)

  // Clears only a success; a failure stays until it is dismissed or another menu opens.
  useDelayed(deletion === 'done', CONFIRMATION_MS, dismissDeletion)

  async function onConfirmDelete(id: string) {
    // The popup is removed first, before the screen shows its spinner.
    removeView()
    setDeletion('running')
    setDeletion((await deleteLabel(id)) ? 'done' : 'failed')
  }

  function openMenu({ label, counter }: LabelEntry) {
    const askToDelete = ({ id }: { id: string }) =>
      setView({
        view: 'confirmDeleteLabel',
        props: {
          label,
          content:
            'This label will be deleted and removed from all the items it is assigned to. This can’t be undone.',
          actionText: 'Yes, delete label',
          onConfirm: () => onConfirmDelete(id),
        },
      })
    dismissDeletion()
    setView({ view: 'labelManagerActions', props: { label, counter, dispatch: askToDelete } })
  }

  return { openMenu, deletion, dismissDeletion }
}
