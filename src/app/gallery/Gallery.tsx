import type {GalleryProps} from './Gallery.types'

/** Only a browser has an address that could ask for it. */
export const Gallery = (_props: GalleryProps) => null
