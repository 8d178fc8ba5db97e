export type ApplicationState = 'active' | 'inactive' | 'background'

export interface AppState {
  current(): ApplicationState
  /** Answers with the way to stop listening. */
  onChange(listener: (state: ApplicationState) => void): () => void
}
