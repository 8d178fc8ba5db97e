export interface BackButton {
  /** The latest listener is asked first. One that answers true has dealt with the press. Answers
   * with what ends the listening. */
  onPress(listener: () => boolean): () => void
  leaveApplication(): void
}
