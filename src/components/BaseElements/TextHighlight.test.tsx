import { render, screen } from '@testing-library/react-native'
import { TextHighlight } from './TextHighlight'

it('draws the marked words bold, without their marks', async () => {
  await render(<TextHighlight>{'a <em>red</em> and <EM>blue</EM> <b>dress</b>'}</TextHighlight>)
  expect(screen.getByText('a red and blue <b>dress</b>')).not.toHaveStyle({ fontWeight: '700' })
  expect(screen.getByText('red')).toHaveStyle({ fontWeight: '700' })
  expect(screen.getByText('blue')).toHaveStyle({ fontWeight: '700' })
})

it.each(['a <em>red dress', 'a <em>red</em> dress</em>'])('shows "%s" unchanged', async (text) => {
  await render(<TextHighlight>{text}</TextHighlight>)
  expect(screen.getByText(text)).toBeOnTheScreen()
})
