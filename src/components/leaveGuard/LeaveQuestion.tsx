/*
 * Asks what to do with unsaved work before a move goes on. Saving leads to onLeave or onStay by
 * its result, discarding leaves at once, and closing the sheet counts as staying. The caller must
 * take the sheet away on either callback, since it does not hide itself.
 */
import { useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { Btn } from '../BaseElements/Btn'
import { Container } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
import { Alert } from '../messages/Alert'
import { Popup } from '../Popup/Popup'
import { colors } from '../theme'

export interface UnsavedWork {
  /** What the seller is editing: "item". */
  subject: string
  /** What even a save would not keep. */
  warning?: string
  /** Gives false after a failure that the form itself shows. The sheet shows what it rejects with. */
  save(): Promise<boolean>
}

interface Props extends UnsavedWork {
  onStay: () => void
  onLeave: () => void
}

export function LeaveQuestion({ subject, warning, save, onStay, onLeave }: Props) {
  // Stays true after a save that resolves, so the buttons remain disabled until the caller removes
  // the sheet.
  const [isSaving, setSaving] = useState(false)
  const [failure, setFailure] = useState<string>()

  async function saveAndLeave() {
    setSaving(true)
    // A new attempt clears the message of the last one.
    setFailure(undefined)
    try {
      // False means the form shows the failure itself, so the sheet makes way for it.
      if (await save()) onLeave()
      else onStay()
    } catch (error) {
      // Only a rejection keeps the sheet open, with its message shown and the buttons enabled for
      // another try.
      setFailure(handleException(error).message)
      setSaving(false)
    }
  }

  // While a save runs, a tap outside is ignored like the disabled buttons, so its outcome cannot
  // arrive after another answer.
  return (
    <Popup show tapShouldClose onClose={() => isSaving || onStay()}>
      <Container gap="x2">
        <Txt.Title role="heading" align="center">
          Save your changes?
        </Txt.Title>
        <Txt align="center" color={colors.blackLightPlus1}>
          {`This ${subject} has changes that are not saved yet.`}
        </Txt>
      </Container>
      {warning ? <Alert warning text={warning} /> : null}
      {failure ? <Alert error text={failure} /> : null}
      <Container gap="x2">
        <Btn
          primary
          text={isSaving ? 'Saving...' : 'Save and Leave'}
          aria-busy={isSaving}
          disabled={isSaving}
          onPress={saveAndLeave}
        />
        <Btn outlinePrimary text="Discard Changes" disabled={isSaving} onPress={onLeave} />
        <Btn transparent text="Keep Editing" disabled={isSaving} onPress={onStay} />
      </Container>
    </Popup>
  )
}
