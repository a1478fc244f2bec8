import { Alert } from '#/components/messages/Alert'
import { RetryButton } from '#/components/messages/RetryButton'
import type { Lookup } from '#/core/hooks/useLookup'

interface Props {
  message: string
  /** For a message that names its button. */
  retryText?: string
  isRetrying?: boolean
  onRetry: () => void
}

/** Why an editor has no options. It is never a form error: those hold a listing back. */
export function LoadFailure({ message, retryText, isRetrying, onRetry }: Props) {
  return (
    <>
      <Alert error text={message} />
      <RetryButton text={retryText} disabled={isRetrying} onPress={onRetry} />
    </>
  )
}

/** The failure of a look-up, if it has one. */
export function LookupFailure({ of, retryText }: { of: Lookup<unknown> } & Pick<Props, 'retryText'>) {
  if (!of.failure) return null
  return (
    <LoadFailure message={of.failure} retryText={retryText} isRetrying={of.isLoading} onRetry={of.retry} />
  )
}
