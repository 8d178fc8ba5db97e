export interface FoundPlace {
  id: string
  /** Its name or address, with the town. */
  description: string
}

export interface PlaceSearch {
  /** Addresses, towns and other places that complete the typed text. */
  find(typed: string, signal: AbortSignal): Promise<readonly FoundPlace[]>
  locate(place: FoundPlace): Promise<{latitude: number; longitude: number}>
}
