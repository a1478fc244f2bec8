import { Component, type PropsWithChildren } from 'react'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { handleException } from '#/core/errors/handleException'
import { ErrorScreen } from './ErrorScreen'

interface Props extends PropsWithChildren {
  onError?: (error: HandledErrorType) => void
}

interface State {
  hasFailed?: boolean
  error?: HandledErrorType
}

export class ErrorBoundary extends Component<Props, State> {
  override state: State = {}

  // React may call this more than once for a failure, so the handling, which logs, comes after it.
  static getDerivedStateFromError(): State {
    return { hasFailed: true }
  }

  override componentDidCatch(thrown: unknown) {
    const error = handleException(thrown)
    this.setState({ error })
    this.props.onError?.(error)
  }

  override render() {
    const { hasFailed, error } = this.state
    return hasFailed ? error && <ErrorScreen error={error} /> : this.props.children
  }
}
