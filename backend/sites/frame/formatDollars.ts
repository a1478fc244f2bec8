const DOLLARS = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })

export const formatDollars = (amount: number | string) => DOLLARS.format(Number(amount))
