/*
 * Gives a stack the app's own `Header` in place of the native one. `StackHeader` turns the options
 * of a screen into a title and two sides, with the route's name as the last resort for the title.
 */
import type { NativeStackHeaderProps, NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { colors } from '../theme'
import { createBackButton } from './createBackButton'
import { Header } from './Header'

function StackHeader({ navigation, route, options, back }: NativeStackHeaderProps) {
  const { headerTitle, headerRight, title = route.name } = options
  // The result is called below and not used as a component. It is a new function on each render,
  // and React would mount a new type afresh every time. The default button comes out as null where
  // there is no screen to go back to.
  const headerLeft = options.headerLeft ?? createBackButton({ onPress: navigation.goBack })
  const canGoBack = Boolean(back)
  return (
    <Header
      title={typeof headerTitle === 'function' ? headerTitle({ children: title }) : (headerTitle ?? title)}
      left={options.headerBackVisible !== false && headerLeft({ canGoBack })}
      right={headerRight?.({ canGoBack })}
    />
  )
}

/** For every stack. The header reads `title`, `headerTitle`, `headerLeft`, `headerRight` and `headerBackVisible`. */
export const defaultScreenOptions: NativeStackNavigationOptions = {
  header: (props) => <StackHeader {...props} />,
  contentStyle: { backgroundColor: colors.white },
}
