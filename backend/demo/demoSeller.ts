export const DEMO_SELLER = {
  email: process.env.TRALIX_DEMO_EMAIL ?? 'demo@tralix.test',
  password: process.env.TRALIX_DEMO_PASSWORD ?? 'tralix-demo',
  firstName: 'Maya',
  lastName: 'Lindqvist',
  countryCode: 'US',
} as const

/** Her user name on every marketplace. */
export const DEMO_SHOP = 'maya'
