import type { ComponentType } from 'react'

// Only the browser build holds the pages of the kit.
export const WantedKitPage: ComponentType | undefined = undefined
export const WantedFieldsPage: ComponentType | undefined = undefined
