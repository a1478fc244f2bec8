import { Text } from 'react-native'

export function WrappedApp() {
  return <Text>Tralix</Text>
}
