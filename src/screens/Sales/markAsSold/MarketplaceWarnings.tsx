/*
 * Warns the seller about listings that will stay up unless something is done by hand. The item
 * store says where the item is listed, and newListingsQuantity says what the sale will do to those
 * listings. Marketplaces that need a connection share one message, while other obstacles get an
 * alert of their own with a link to the listing. No marketplace appears in both, because
 * obstacleAt gives undefined for the disconnected ones.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { ExternalLink } from '#/components/messages/ExternalLink'
import { colors } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useCountrySupportedMarketplaces } from '#/marketplaces/connections/availability'
import { useConnectionsSelectors } from '#/marketplaces/connections/useConnectionState'
import type { NewListingQuantity } from '#/model/item/MarkAsSoldFormValues'
import type { Marketplace } from '#/model/marketplaces/marketplaces'

const INK = colors.errorLess1

interface Props {
  /** The text of the button that records the sale. */
  action: string
  newListingsQuantity: NewListingQuantity[]
}

/** Names each listing that the app cannot take down after the sale. */
export function MarketplaceWarnings({ action, newListingsQuantity }: Props) {
  const { listedMarketplaces, listing } = useItemSelectors()
  const { standing } = useConnectionsSelectors()
  const supported = useCountrySupportedMarketplaces()

  // A row with status 'sold' or 'listed' does not count, nor does a marketplace that has no row.
  const isToBeDelisted = (id: string) =>
    newListingsQuantity.some(({ marketplace, status }) => marketplace === id && status === 'delisted')
  // Shopify is left out even when its connection is missing, so that obstacleAt can report it
  // instead.
  const disconnected = listedMarketplaces().filter(
    (id) => isToBeDelisted(id) && supported.includes(id) && standing(id) === 'missing' && id !== 'shopify',
  )

  // The order of the checks decides the message. Lack of support comes first and is reported even
  // for a listing that the sale leaves up; the checks after it concern listings due to be
  // delisted.
  function obstacleAt(id: Marketplace) {
    if (!supported.includes(id)) return 'is not yet supported by our mobile app'
    if (!isToBeDelisted(id) || disconnected.includes(id)) return undefined
    if (id === 'shopify') return 'is not fully supported by our mobile app'
    return listing(id)?.listedID ? undefined : "cannot be delisted, as we don't have your listing ID"
  }

  return (
    <>
      {disconnected.length > 0 && (
        <DisconnectedMarketplaceMessage marketplaces={disconnected} action={action} />
      )}
      {listedMarketplaces().map((id) => {
        const obstacle = obstacleAt(id)
        // Without an obstacle this text ends in "undefined", but the next line then renders
        // nothing.
        const reason = `${marketplaceNames(id)} ${obstacle}.`
        return obstacle && <DelistByHand key={id} reason={reason} link={listing(id)?.listingURL} />
      })}
    </>
  )
}

/**
 * Without a link the request is shown as plain text.
 */
function DelistByHand({ reason, link }: { reason: string; link?: string | null }) {
  const request = 'delist the item on the website.'
  return (
    <Alert error>
      <Txt color={INK}>
        {`${reason} Please `}
        {link ? (
          <ExternalLink link={link} bold color={INK} style={{ textDecorationLine: 'underline' }}>
            {request}
          </ExternalLink>
        ) : (
          request
        )}
      </Txt>
    </Alert>
  )
}

function DisconnectedMarketplaceMessage({
  marketplaces,
  action,
}: {
  marketplaces: string[]
  action: string
}) {
  const all = marketplaces.map(marketplaceNames)
  const multiple = all.length > 1
  // Two names give "A and B accounts are", three give "A, B and C accounts are", and one gives "A
  // account is".
  const names = multiple
    ? `${all.slice(0, -1).join(', ')} and ${all.at(-1)} accounts are`
    : `${all[0]} account is`
  return (
    <Alert error testID="markAsSold-disconnected-warning">
      <Txt color={INK}>
        {`Your ${names} not connected. Please connect your ${multiple ? 'accounts' : 'account'} before performing this action, Choosing `}
        <Txt bold>{`“${action}”`}</Txt>
        {' will continue the process '}
        <Txt bold>{`without delisting it on ${multiple ? 'those Marketplaces' : 'this Marketplace'}`}</Txt>
      </Txt>
    </Alert>
  )
}
