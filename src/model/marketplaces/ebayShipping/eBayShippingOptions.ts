import { sortBy } from 'es-toolkit'
import { italyServices } from './italyServices'
import type { ShippingService } from './ShippingService'
import { spainServices } from './spainServices'
import { ukServices } from './ukServices'
import { usServices } from './usServices'

const handlingTimeOptions = [
  { value: '0', label: 'Same Business Day' },
  { value: '1', label: '1 Business Day' },
  ...['2', '3', '4', '5', '6', '7', '40', '10', '15', '20', '30'].map((value) => ({
    value,
    label: `${value} Business Days`,
  })),
]

const site = (id: string, services: readonly ShippingService[]) => ({
  id,
  handlingTimeOptions,
  shippingServiceOptions: sortBy(services, ['label']),
})

/** By the name that eBay gives the site of an account. */
export const eBayShippingOptions = {
  Italy: site('Italy', italyServices),
  Spain: site('Spain', spainServices),
  UK: site('UK', ukServices),
  US: site('US', usServices),
}
