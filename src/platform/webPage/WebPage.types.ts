import type {Ref} from 'react'

export interface WebPageHandle {
  reload(): void
}

/** A page of the service inside a screen, as large as the room that it is given. */
export interface WebPageProps {
  ref?: Ref<WebPageHandle>
  uri: string
  /** Called with the texts that the page posts to the application. */
  onMessage?: (text: string) => void
  onLoadStart?: () => void
  /** Called with the address that has been loaded. */
  onLoadEnd?: (uri: string) => void
  /** The page did not load, or answered with an error status. */
  onFail?: () => void
}
