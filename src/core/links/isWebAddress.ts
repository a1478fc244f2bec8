/** An address from outside is stored or opened only if it is one: "javascript:" would run inside the app. */
export const isWebAddress = (address = '') => /^https?:\/\//i.test(address)
