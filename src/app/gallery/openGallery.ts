import type {ComponentType} from 'react'

/** Only a browser has an address that could ask for it. */
export const gallery: ComponentType | null = null
