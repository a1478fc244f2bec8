import { useEffect, useRef } from 'react'
import { useFormContext } from 'react-hook-form'
import { useWriteField } from '#/forms/values/writeField'
import { marketplacePath } from '#/model/fieldPaths'

const QUANTITY = marketplacePath.ebay.getOverrideName('quantity')

/** An auction sells one unit. On the way back to a fixed price, the listing offers the whole stock again. */
export function useQuantityFollowsFormat(isAuction: boolean): void {
  const { getValues } = useFormContext()
  const write = useWriteField()
  const wasAuction = useRef(false)

  useEffect(() => {
    if (!isAuction && !wasAuction.current) return
    wasAuction.current = isAuction
    const stock: unknown = getValues('generalDetails.quantity')
    const quantity = isAuction && stock !== '0' ? '1' : stock
    if (getValues(QUANTITY) !== quantity) write(QUANTITY, quantity)
  }, [isAuction, getValues, write])
}
