/*
 * Holds the screens shown before log-in. When an update is required, UpdateScreen is the only one
 * registered, so there is no route to the forms; otherwise Login comes first and Register is
 * reached from it.
 */
import { Stack } from '#/components/navigation/Stack'
import { Login } from './Login'
import { Register } from './Register'
import { UpdateScreen } from './UpdateScreen'

export function PublicStackContainer({ updateRequired }: { updateRequired: boolean }) {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {updateRequired ? (
        <Stack.Screen name="UpdateScreen" component={UpdateScreen} />
      ) : (
        <>
          <Stack.Screen name="Login" component={Login} />
          <Stack.Screen name="Register" getComponent={() => Register} />
        </>
      )}
    </Stack.Navigator>
  )
}
