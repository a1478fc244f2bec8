/**
 * Numeric strings work too: "1234.5" in USD gives "$1,234.50".
 */
export const formatPrice = (amount: number | string, currency: string) =>
  Number(amount).toLocaleString('en-US', { style: 'currency', currency })

export const formatDollars = (amount: number | string) => formatPrice(amount, 'USD')
