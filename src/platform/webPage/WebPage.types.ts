/** A page of the service inside a screen. It fills the space that it is given, and a new key reloads it. */
export interface WebPageProps {
  uri: string
  /** Called with the texts that the page posts to the application. */
  onMessage?: (text: string) => void
  onLoadStart?: () => void
  /** Called with the address that has been loaded. */
  onLoadEnd?: (uri: string) => void
  /** The page did not load or answered with an error status, or the system has ended it. */
  onFail?: () => void
}
