/** What the user sees, recorded so that the browser's history can lead back to it. */
export interface HistoryPlace {
  /** The address that opens this place, or the nearest one below it. */
  address: string
  /** How many presses of the back button lead to the bottom screen. */
  depth: number
  /** What the bottom screen shows. Another subject is a step of its own in the history. */
  subject: string | null
  /** The signed-in user: nobody is led back to what another account has seen. */
  owner: string | null
  /** The open screens, as text from which the application can open them again. */
  content: string
}

export interface BrowserHistory {
  /** The place that was shown before the page was reloaded or left. */
  readStoredPlace(): HistoryPlace | null
  /** Records what the user sees now. */
  setPlace(place: HistoryPlace): void
  /** Sets the function that shows a place again when the user goes back or forward to it. */
  onReturn(show: (place: HistoryPlace) => Promise<void>): void
  /** Lets the next start begin at home: the place shown last may have caused the crash. */
  forget(): void
}
