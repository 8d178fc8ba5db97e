/** A page of the service inside a screen, as large as the room that it is given. Another key loads it anew. */
export interface WebPageProps {
  uri: string
  /** Called with the texts that the page posts to the application. */
  onMessage?: (text: string) => void
  onLoadStart?: () => void
  /** Called with the address that has been loaded. */
  onLoadEnd?: (uri: string) => void
  /** The page did not load, or answered with an error status. */
  onFail?: () => void
}
