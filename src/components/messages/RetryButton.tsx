import { useState } from 'react'
import { useDelayed } from '#/core/hooks/useDelayed'
import { Btn, type BtnProps } from '../BaseElements/Btn'
import { DOUBLE_TAP_MS } from '../navigation/useHasSettled'

interface Props extends BtnProps {
  onPress: () => void
}

/** Waits until a double tap is over, since its second tap would land on what comes in the button's place. */
export function RetryButton({ text = 'Try Again', disabled, onPress, ...props }: Props) {
  const [isPressed, setPressed] = useState(false)

  useDelayed(isPressed, DOUBLE_TAP_MS, () => {
    setPressed(false)
    onPress()
  })

  return (
    <Btn
      outlinePrimary
      iconName="rotate-cw"
      text={text}
      disabled={disabled || isPressed}
      onPress={() => setPressed(true)}
      {...props}
    />
  )
}
