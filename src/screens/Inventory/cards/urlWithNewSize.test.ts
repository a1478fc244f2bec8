/*
 * Checks that just a whole 150 after the first question mark is replaced.
 */
import { urlWithNewSize } from './urlWithNewSize'

test.each([
  ['/150/a.jpg', '/150/a.jpg'],
  ['/150/a.jpg?width=150&canvas=150,150', '/150/a.jpg?width=750&canvas=750,750'],
  ['/a.jpg?w=1500&token=a150b?h=150', '/a.jpg?w=1500&token=a150b?h=750'],
])('%s becomes %s', (url, resized) => {
  expect(urlWithNewSize(url, 750)).toBe(resized)
})
