/** Asks the user before he closes the page and loses something. */
export interface LeavePrompt {
  /** The browser asks before the page is left whenever `isAtStake` returns true. */
  askWhile(isAtStake: () => boolean): void
  /** Leaves without that question: for addresses that open another application, and for what must not wait. */
  withoutAsking(leave: () => void): void
}
