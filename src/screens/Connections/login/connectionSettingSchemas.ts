import { object, string } from 'yup'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'

export const SAMPLE_STORE_URL = `${marketplaceOrigins['shopify-admin']}/store/storename`

export const connectionSettingSchemas = {
  shopify: object({
    adminStoreUrl: string()
      .trim()
      .required('Please enter a Shopify store URL to connect')
      .test(
        'admin-address',
        `Please enter a valid Shopify store URL to connect.\nA valid URL looks like:\n${SAMPLE_STORE_URL}`,
        (address) => !address || SHOPIFY.isValidUrlConnection(address),
      ),
  }),
}
