/*
 * A text input that hides what is typed until the eye is pressed. The choice is kept here and
 * starts as hidden at each mount. A `right` from the caller takes the eye's place.
 */
import { useState } from 'react'
import { Icon } from '../BaseElements/Icon'
import { colors } from '../theme'
import { Input, type InputProps } from './Input'

export function PasswordInput(props: InputProps) {
  const [shown, setShown] = useState(false)
  return (
    <Input
      autoCapitalize="none"
      autoCorrect={false}
      secureTextEntry={!shown}
      right={
        <Icon
          name={shown ? 'eye-off' : 'eye'}
          color={colors.blackLightPlus1}
          accessibilityLabel={shown ? 'Hide password' : 'Show password'}
          onPress={() => setShown(!shown)}
        />
      }
      {...props}
    />
  )
}
