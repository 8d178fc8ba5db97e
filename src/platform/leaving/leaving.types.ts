/** Guards what would be lost if the application were closed now. */
export interface Leaving {
  /** Has the user asked before he leaves, whenever something is at stake. */
  askWhile(isAtStake: () => boolean): void
  /** For what only looks like leaving, or must not wait. */
  withoutAsking(leave: () => void): void
}
