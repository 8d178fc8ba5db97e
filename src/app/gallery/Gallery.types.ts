export interface GalleryProps {
  /** What the address asks for: the name of one exhibit, or anything else for all of them. */
  name: string
}
