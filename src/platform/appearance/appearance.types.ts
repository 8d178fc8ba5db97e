export type ColorScheme = 'light' | 'dark'

export interface Appearance {
  /** Null when the system reports none. */
  current(): ColorScheme | null
  /** Answers with the way to stop listening. */
  onChange(listener: (scheme: ColorScheme | null) => void): () => void
  /** Makes the system draw its part of the application (keyboards, alerts, pickers) in this scheme,
   * which `current` then tells too. Null gives the choice back to the phone. */
  override(scheme: ColorScheme | null): void
}
