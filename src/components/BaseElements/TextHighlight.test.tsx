/*
 * Checks that paired marks turn into bold text, whatever their case, while other tags and marks
 * without a partner stay visible as text.
 */
import { render, screen } from '@testing-library/react-native'
import { TextHighlight } from './TextHighlight'

it('draws the marked words bold, without their marks', async () => {
  await render(<TextHighlight>{'a <em>red</em> and <EM>blue</EM> <b>dress</b>'}</TextHighlight>)
  expect(screen.getByText('a red and blue <b>dress</b>')).not.toHaveStyle({ fontWeight: '700' })
  expect(screen.getByText('red')).toHaveStyle({ fontWeight: '700' })
  expect(screen.getByText('blue')).toHaveStyle({ fontWeight: '700' })
})

// In the last row the first `<em>` has another mark before its end, so the pair starts at the
// second one.
it.each([
  ['a <em>red dress', 'a <em>red dress'],
  ['a <em>red</em> dress</em>', 'a red dress</em>'],
  ['a <em> <em>red</em> dress', 'a <em> red dress'],
])('keeps only the mark without a partner in "%s"', async (text, shown) => {
  await render(<TextHighlight>{text}</TextHighlight>)
  expect(screen.getByText(shown)).toBeOnTheScreen()
})
