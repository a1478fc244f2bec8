/*
 * Draws a tile that asks for confirmation before it runs the `onReset` of the field state it was
 * given. A press closes the keyboard and opens the question; a yes runs the reset and shows a
 * short "done!".
 */
import { Keyboard } from 'react-native'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { TileButton } from '#/forms/frame/TileButton'
import type { OverrideFieldState } from './useOverrideFieldState'

const DONE_SHOWN_FOR = 500

/**
 * Keyed by the `type` of the field state, so a new link type needs an entry here.
 */
const LITERALS = {
  resettable: {
    icon: 'rotate-ccw',
    caption: 'Reset',
    question:
      'This field no longer matches the Tralix form. Do you want to reset this field to apply the Tralix form edits?',
  },
  updatable: { icon: 'refresh-cw', caption: 'Update', question: 'Apply this edit on all marketplace forms?' },
} as const

/** Brings a field, or its copies, back in step. It shows only while they are not. */
export function FieldResetButton({ state }: { state?: OverrideFieldState }) {
  return state?.enabled ? <ConfirmedReset {...state} /> : null
}

function ConfirmedReset({ type, onReset }: OverrideFieldState) {
  const { setView, removeView } = usePopupActions()
  const { icon, caption, question } = LITERALS[type]

  function onConfirm() {
    // The writes are worked out now, from the current form values, and not when the question was
    // opened.
    onReset()
    setView({ view: 'done', props: { text: 'done!' } })
    setTimeout(removeView, DONE_SHOWN_FOR)
  }

  function ask() {
    Keyboard.dismiss()
    setView({
      view: 'confirm',
      props: { content: question, actionText: `Yes, ${caption.toLowerCase()}`, onConfirm },
    })
  }

  return <TileButton icon={icon} caption={caption} onPress={ask} />
}
