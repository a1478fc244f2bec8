import { BackButton, type BackButtonProps } from './BackButton'
import { useBackKey } from './useBackKey'

/** The back key does the same as the arrow, and nothing while that is disabled. */
function ScreenBackButton(props: BackButtonProps) {
  useBackKey(() => props.disabled || props.onPress())
  return <BackButton {...props} />
}

/** A `headerLeft` for a screen whose back button does something of its own. */
export function createBackButton({
  forceAllowGoBack,
  ...props
}: BackButtonProps & { forceAllowGoBack?: boolean }) {
  return ({ canGoBack }: { canGoBack?: boolean }) =>
    forceAllowGoBack || canGoBack ? <ScreenBackButton {...props} /> : null
}
