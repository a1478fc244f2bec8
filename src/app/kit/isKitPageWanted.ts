// Only the browser build shows the pages of the kit.
export const isKitPageWanted: boolean = false
export const isFieldsPageWanted: boolean = false
