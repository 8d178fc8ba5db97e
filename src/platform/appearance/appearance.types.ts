export type ColorScheme = 'light' | 'dark'

export interface Appearance {
  /** Null when the system reports none. */
  current(): ColorScheme | null
  /** Answers with the way to stop listening. */
  onChange(listener: (scheme: ColorScheme | null) => void): () => void
  /** Makes the system draw its part of the application (keyboards, alerts, pickers) in this scheme,
   * which `current` then returns too. Null means the phone's own scheme. */
  override(scheme: ColorScheme | null): void
}
