import type {GalleryProps} from './Gallery.types'

/** Only a browser has an address that can open the gallery. */
export const Gallery = (_props: GalleryProps) => null
