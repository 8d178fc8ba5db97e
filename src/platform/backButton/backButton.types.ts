export interface BackButton {
  /** The latest listener is asked first; one that returns true has handled the press. Returns the function that
   * removes the listener. */
  onPress(listener: () => boolean): () => void
  leaveApplication(): void
}
