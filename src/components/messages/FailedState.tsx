import type { ContainerProps } from '../BaseElements/Container'
import { colors } from '../theme'
import { EmptyState } from './EmptyState'
import { RetryButton } from './RetryButton'

interface Props extends Omit<ContainerProps, 'children'> {
  message: string
  onRetry?: () => void
}

/** Stands in place of the one list or card that could not be loaded. */
export function FailedState({ message, onRetry, ...props }: Props) {
  return (
    <EmptyState role="alert" picture="computer-girl-error" text={message} textColor={colors.error} {...props}>
      {onRetry && <RetryButton large paddingH="x12" onPress={onRetry} />}
    </EmptyState>
  )
}
