/*
 * Warns that no device is running the browser extension that Sale Detection needs, and says how to
 * get it running.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { getAlertStyles } from '#/components/messages/getAlertStyles'

/**
 * The bold part is nested in the outer text so that it flows as one paragraph; the explicit spaces
 * are needed because JSX drops those at line breaks.
 */
export function ExtensionWarning() {
  return (
    <Alert error testID="warning-extension-not-active">
      <Txt color={getAlertStyles({ error: true }).text.color}>
        You currently don't have any device running the Tralix Chrome Extension, which is required for Sale
        Detection.{' '}
        <Txt bold>
          Please open the browser on your computer and ensure that you are logged into Tralix with the
          extension installed.
        </Txt>{' '}
        If you need help please get in touch with our support team.
      </Txt>
    </Alert>
  )
}
