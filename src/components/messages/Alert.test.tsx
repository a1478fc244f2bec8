/*
 * Checks how an alert treats markup in its text: an anchor to a web address becomes a link that
 * opens outside the app, and other markup stays literal. The real component is rendered, so
 * splitting, drawing and opening are tested together.
 */
import { render, screen, userEvent } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { anchor } from '#/core/text/anchor'
import { Alert } from './Alert'

it('opens the web link of a message', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  await render(<Alert error title="eBay:" text={`See ${anchor('https://example.com/?a=1&b=2', 'Q&A')}.`} />)

  expect(screen.getByTestId('alert-container')).toHaveTextContent('eBay: See Q&A.')
  await userEvent.press(screen.getByRole('link', { name: 'Q&A' }))
  expect(openURL).toHaveBeenCalledWith('https://example.com/?a=1&b=2')
})

// The third row shows why the anchor pattern wants whitespace right before `href`: the web address
// in `data-href` must not count.
it.each([
  '<a href="javascript:alert(1)">here</a>',
  '<a href="tralix://app/sales">here</a>',
  '<a data-href="https://example.com" href="file:///">here</a>',
  '<img src="https://example.com/x.png"> 1 < 2',
])('shows %s as text', async (text) => {
  await render(<Alert text={text} />)
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(screen.queryByRole('link')).toBeNull()
})
