import { Btn } from '#/components/BaseElements/Btn'
import { Alert } from '#/components/messages/Alert'

interface Props {
  message: string
  isRetrying?: boolean
  onRetry: () => void
}

/** Why an editor has no options. It is never a form error: those hold a listing back. */
export function LoadFailure({ message, isRetrying, onRetry }: Props) {
  return (
    <>
      <Alert error text={message} />
      <Btn outlinePrimary iconName="rotate-cw" text="Try Again" disabled={isRetrying} onPress={onRetry} />
    </>
  )
}
