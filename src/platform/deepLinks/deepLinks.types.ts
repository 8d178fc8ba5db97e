/** What the deep-link service reports whenever the application is opened, by a link or without one. */
export interface DeepLinkEvent {
  /** Set when the service failed. */
  error: string | null
  /** The link's data: `+clicked_branch_link` is true when the user opened a link, and `href` holds the
   * place in the application that it leads to. */
  params: Record<string, unknown>
  uri: string | null
}

export interface DeepLinks {
  /** The address with which the operating system started the application, if with any. */
  readInitialUrl(): Promise<string | null>
  /** Listens to the deep-link service; answers with the way to stop. A build without the service
   * reports at once that there is no link. */
  subscribe(listener: (event: DeepLinkEvent) => void): () => void
}
