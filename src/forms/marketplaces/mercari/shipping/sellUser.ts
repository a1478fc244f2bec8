/*
 * Loads the delivery addresses of the connected Mercari account as dropdown options and lets the
 * seller change the default one. Both hooks name the same 'sellUser' inquiry and pass the account
 * id with it: one asks when needed, the other reads the answer and can ask again.
 */
import type { MercariCaller } from '#/marketplaces/adapters/mercari/api/MercariCaller'
import {
  getDeliveryAddresses,
  setAddressByDefaultRequest,
} from '#/marketplaces/adapters/mercari/shippingRequests'
import type { MercariAddress } from '#/marketplaces/adapters/mercari/wire/shipping'
import type { MercariAddressOption, SellUser } from '../itemMeta/itemMetaState'
import { useAskWhenNeeded, useInquiry } from '../itemMeta/useInquiry'
import { useMercariCaller } from '../useMercariCaller'

/**
 * Absent parts are filtered out first, so they leave no double spaces: 'A' and '5' without a city
 * give 'A 5'.
 */
const getMercariLocalOptionLabel = ({ address1, city, zipCode1 }: MercariAddress) =>
  [address1, city, zipCode1].filter(Boolean).join(' ').trim()

const toOption = (address: MercariAddress): MercariAddressOption => ({
  label: getMercariLocalOptionLabel(address),
  value: address.id,
  extras: { zipCode1: address.zipCode1 ?? '' },
})

async function getSellUser(caller: MercariCaller): Promise<SellUser> {
  const addresses = await getDeliveryAddresses(caller)
  const addressDefault = addresses.find(({ isDefault }) => isDefault)
  // Without a default among the addresses, find gives undefined and the && passes that on instead
  // of calling toOption.
  return { addresses: addresses.map(toOption), addressDefault: addressDefault && toOption(addressDefault) }
}

/**
 * The id is undefined while no account is connected.
 */
const useAccount = () => ({ accountId: useMercariCaller()?.accountId })

export const useLoadSellUser = () => useAskWhenNeeded('sellUser', useAccount(), getSellUser)

/** The addresses of the connected account. */
export function useSellUser() {
  const { answer, status, error, caller, ask } = useInquiry('sellUser', useAccount())
  const addresses = answer?.addresses ?? []

  return {
    addresses,
    addressDefault: answer?.addressDefault,
    isConnected: Boolean(caller),
    isLoading: status === 'loading',
    error,
    refresh: () => ask(getSellUser),
    /** The default changes here only once it has at Mercari. */
    setNewSellUserAddress: (option: MercariAddressOption) =>
      ask(async (connected) => {
        await setAddressByDefaultRequest(connected, option.value)
        // Reuses the addresses of this render instead of fetching them again, since only the
        // default differs.
        return { addresses, addressDefault: option }
      }),
  }
}
