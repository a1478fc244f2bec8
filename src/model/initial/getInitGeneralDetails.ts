/*
 * Builds the empty general part of an item, with fresh records on each call. Amounts are text, and
 * the quantity starts at '1' rather than empty.
 */
import type { Dimensions, GeneralDetails, Weight } from '#/model/item/GeneralDetails'

/**
 * The initial listings call this too, so each override holds a weight of its own.
 */
export const getInitWeight = (): Weight => ({ pounds: '0', ounces: '0' })

export const getInitDimensions = (): Dimensions => ({ length: '0', width: '0', height: '0' })

export const getInitGeneralDetails = (): GeneralDetails => ({
  images: [],
  videos: [],
  title: '',
  description: '',
  notes: '',
  brand: '',
  condition: '',
  primaryColor: '',
  secondaryColor: '',
  sku: '',
  category: '',
  weight: getInitWeight(),
  dimensions: getInitDimensions(),
  price: '',
  cost: '',
  tags: [],
  quantity: '1',
  size: { option: { label: '', value: '' }, scale: { label: '', value: '' } },
})
