/** What the user sees, told so that a browser can lead back to it. */
export interface HistoryPlace {
  /** Under which others find the same, or what comes nearest to it. */
  address: string
  /** How many presses of the back button close what lies over the bottom of everything. */
  depth: number
  /** What is shown at the bottom. Another one is a step that the user can go back. */
  subject: string | null
  /** Nobody is led to what another account has seen. */
  owner: string | null
  /** By which the application shows it again, in a form of its own. */
  content: string
}

export interface BrowserHistory {
  /** The place that this page had before it was loaded again, or left. */
  readStoredPlace(): HistoryPlace | null
  /** Says what the user sees now. */
  setPlace(place: HistoryPlace): void
  /** Is asked to show a place again when the user goes back or forward to it. */
  onReturn(show: (place: HistoryPlace) => Promise<void>): void
  /** Lets the next start begin at home: what was shown last may be what broke. */
  forget(): void
}
