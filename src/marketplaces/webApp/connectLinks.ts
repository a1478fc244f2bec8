/** The return address that the web app is given. */
export const APP_LINK_CONNECT = 'tralix://connect'

export const APP_LINK_CONNECT_SUCCESS = `${APP_LINK_CONNECT}/success`

/** The percent-encoded error text follows. */
export const APP_LINK_CONNECT_FAILED = `${APP_LINK_CONNECT}/failed?error=`
