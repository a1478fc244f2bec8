/*
 * Checks how `PhotoFailures` groups failed uploads, using errors parsed as the app parses them.
 */
import { render, screen } from '@testing-library/react-native'
import { parseException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import type { MediaItem } from '../store/MediaItem'
import { PhotoFailures } from './notices'

test('the advice for an unreadable photo is not given for those that only need another try', async () => {
  // The two plain errors differ in their own text but must end up under one reason, while the
  // `TralixError` keeps its own message. That gives counts of 2 and 1.
  const causes = [new Error('500'), new Error('502'), new TralixError('Please delete it.')]
  const media = causes.map(
    (cause): MediaItem => ({
      uid: cause.message,
      status: 'error',
      error: parseException(cause, 'No answer.'),
    }),
  )
  await render(<PhotoFailures media={media} />)

  expect(screen.getByText(/^2 photos could not be uploaded. No answer./)).toBeTruthy()
  expect(screen.getByText('1 photo could not be uploaded. Please delete it.')).toBeTruthy()
})
