export interface GalleryProps {
  /** The name of one exhibit; any other text shows all of them. */
  name: string
}
