/** Only the browser build shows the page of the kit. */
export const isKitPageWanted: boolean = false
