import { registerRootComponent } from 'expo'
import { useState } from 'react'
import { TextInput } from 'react-native'

// The least that the toolkit can show: what the app's start, and a key typed into it, are measured against.
registerRootComponent(function BareInput() {
  const [text, setText] = useState('')
  return <TextInput testID="email-input" value={text} onChangeText={setText} />
})
