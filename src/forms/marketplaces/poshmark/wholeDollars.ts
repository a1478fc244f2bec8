/** Poshmark knows no cents. */
export const wholeDollars = { type: 'text', currency: true, decimals: 0 } as const
