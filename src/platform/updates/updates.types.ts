/** An update of the application's script that is delivered without the store. */
export interface Update {
  /** The build id that the update was published with: version and build number joined by "+". */
  description: string
  label: string
}

export interface Updates {
  /** The update that is running; null while the script that was installed from the store runs. */
  readRunning(): Promise<Update | null>
  /** The newest update for this version of the application, if it is not running yet. */
  check(): Promise<Update | null>
  /** Downloads the newest update, if there is one, and answers when it is ready. It is applied at the
   * next start, or when the user comes back after at least so many milliseconds away. */
  install(options: {whenAwayFor?: number}): Promise<void>
  /** An update is not applied while `isSomethingAtStake` returns true: it waits until the user is away again. */
  waitWhile(isSomethingAtStake: () => boolean): void
  restart(): Promise<void>
}
