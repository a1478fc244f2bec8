/*
 * Renders a component that throws inside the boundary, then checks the screen and the log.
 */
import { render, screen } from '@testing-library/react-native'
import { recordLogs } from '#/core/logging/recordLogs.testing'
import { PACKAGE_VERSION } from '#/core/settings/buildSettings'
import { ErrorBoundary } from './ErrorBoundary'

function Broken(): never {
  throw new Error('boom')
}

test('a component that throws gives the error screen, and is reported once', async () => {
  // React also prints the caught error to the console, which would clutter the output.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const logs = recordLogs()

  await render(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  )

  // An E and seven word characters, such as E12ab34f.
  expect(screen.getByText(/Error Code: E\w{7}/)).toBeTruthy()
  expect(screen.getByText('We recommend you reopen the app.')).toBeTruthy()
  expect(screen.getByText(`v${PACKAGE_VERSION}`)).toBeTruthy()
  // Compares the whole list, so a second report would fail.
  expect(logs.map(({ type }) => type)).toEqual(['exception'])
})
