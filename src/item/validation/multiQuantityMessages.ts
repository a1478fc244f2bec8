/**
 * Keeps the seller-facing texts about multi-quantity items in one read-only object with literal
 * types. `minimumRequired` is also the error of the shared quantity rule, so a change of wording
 * shows up in validation too.
 */
export const multiQuantityMessages = {
  doNotSupportMQ:
    "This item will be kept as “listed” until it's out of stock on marketplaces that support multi quantity",
  costHelper: 'Enter the price you paid on this item. For multi quantity items add the cost per unit.',
  defaultHelper: 'Enter the price you paid on this item.',
  outOfSyncMessage: "This quantity field doesn't match the one in the Tralix form.",
  delistMQItemMessage:
    'We do not recommend delisting until your quantity reaches 0, unless you do not want to sell on this marketplace, or you intend to delist and relist.',
  minimumRequired: 'A minimum quantity of one is required to list',
} as const
