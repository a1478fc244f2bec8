/*
 * A general confirmation popup with an optional text and checkbox, and a ready-made use of it for
 * marking an item as not listed. Confirming only calls `onConfirm`; nothing here closes the popup.
 */
import { useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Checkbox } from '#/components/inputs/Checkbox'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { TooltipHelper } from './TooltipHelper'

export function Confirm({ content, actionText, showCheckbox, onConfirm }: PopupViewProps<'confirm'>) {
  // Passed to `onConfirm` even when no checkbox is shown, and then it is false.
  const [checked, setChecked] = useState(false)
  return (
    <>
      {content ? <TooltipHelper text={content} /> : null}
      {showCheckbox && (
        <Checkbox
          name="copyWithoutPhotos"
          label="Copy without photos"
          value={checked}
          onChange={() => setChecked(!checked)}
        />
      )}
      <Btn primary text={actionText} onPress={() => onConfirm(checked)} />
    </>
  )
}

/**
 * Wraps `onConfirm` to drop the checkbox value that `Confirm` passes along.
 */
export function ConfirmMarkAsNotListed({ onConfirm }: PopupViewProps<'confirmMarkAsNotListed'>) {
  return (
    <Confirm
      content="The item will be marked as not listed in Tralix. The listing on the marketplace will not be changed."
      actionText="Yes, proceed"
      onConfirm={() => onConfirm()}
    />
  )
}
