/*
 * Turns messages that the caller has already worded into alerts: the errors of a form, the outcome
 * of attempts on a marketplace, and a failed AI suggestion that can be retried. The views keep no
 * state.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { getAlertStyles } from '#/components/messages/getAlertStyles'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { marketplaceNames } from '#/core/text/marketplaceNames'

/**
 * Keyed by index because two errors may carry the same message.
 */
export function FormErrors({ errors }: PopupViewProps<'formErrors'>) {
  return (
    <Container gap="x2">
      {errors.map(({ message }, index) => (
        <Alert key={index} error text={message} />
      ))}
    </Container>
  )
}

/**
 * The list scrolls once it is taller than `maxHeight`, and `tabIndex` lets the keyboard focus it
 * to scroll. A message whose type is none of the three compared here sets no colour flag.
 */
export function AttemptMessages({
  messages,
  marketplaceID,
  maxHeight = 250,
}: PopupViewProps<'attemptMsgs'> & { maxHeight?: number }) {
  return (
    <Container scrollable tabIndex={0} maxHeight={maxHeight} gap="x2">
      {messages.map(({ type, message }, index) => (
        <Alert
          key={index}
          error={type === 'error'}
          warning={type === 'warning'}
          success={type === 'success'}
          title={`${marketplaceNames(marketplaceID)}:`}
          text={message}
        />
      ))}
    </Container>
  )
}

/**
 * Retrying does not close the popup here; that is left to `onRetry`.
 */
export function AISuggestionsError({
  title,
  message,
  actionText = 'Try again',
  onRetry,
}: PopupViewProps<'aiSuggestionsError'>) {
  return (
    <>
      <Alert error title={title} testID="ai-suggestions-error-popup">
        <Txt style={getAlertStyles({ error: true }).text}>{message}</Txt>
      </Alert>
      <Btn primary text={actionText} onPress={onRetry} />
    </>
  )
}
