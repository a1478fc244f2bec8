import { registerRootComponent } from 'expo'
import { TextInput } from 'react-native'

// The least that the toolkit can show: what the start of the app is measured against.
registerRootComponent(() => <TextInput testID="email-input" />)
