import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { RouteParams } from './RouteParams'

/** Every stack of the app: each `Stack.Navigator` that is mounted is a navigator of its own. */
export const Stack = createNativeStackNavigator<RouteParams>()
