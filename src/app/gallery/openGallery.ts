import type {ComponentType} from 'react'

/** Only a browser has an address that can open the gallery. */
export const gallery: ComponentType | null = null
