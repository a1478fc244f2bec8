import { render } from '@testing-library/react-native'
import type { EmbeddedPageProps } from '#/components/EmbeddedPage/EmbeddedPageProps'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { MarketplaceConnection } from './MarketplaceConnection'

const mockGetUser = jest.fn()
const mockPage = jest.fn((_: EmbeddedPageProps) => null)
jest.mock('#/components/EmbeddedPage/EmbeddedPage', () => ({
  EmbeddedPage: (props: EmbeddedPageProps) => mockPage(props),
}))
jest.mock('#/marketplaces/connections/useConnectionsAPI', () => ({
  useConnectionsAPI: () => ({ getUser: mockGetUser }),
}))
jest.mock('./useLoginScreen', () => ({
  useLoginScreen: () => ({
    handler: { urls: { login: 'shop.example/login', register: 'shop.example/signup' } },
  }),
}))

test('a log-in that ends in a redirect is noticed without a word from the page', async () => {
  const screen = { route: { params: { marketplaceID: 'poshmark' } } } as ScreenProps<'MarketplaceConnection'>
  await render(<MarketplaceConnection {...screen} />)

  for (const path of ['login', 'feed'])
    mockPage.mock.lastCall?.[0].onLoadEnd?.(`https://shop.example/${path}`)

  expect(mockGetUser.mock.calls).toEqual([
    ['poshmark', { quietly: true }],
    ['poshmark', { quietly: false }],
  ])
})
