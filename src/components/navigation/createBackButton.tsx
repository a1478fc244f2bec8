import { BackButton, type BackButtonProps } from './BackButton'

/** A `headerLeft` for a screen whose back button does something of its own. */
export function createBackButton({
  forceAllowGoBack,
  ...props
}: BackButtonProps & { forceAllowGoBack?: boolean }) {
  return ({ canGoBack }: { canGoBack?: boolean }) =>
    forceAllowGoBack || canGoBack ? <BackButton {...props} /> : null
}
