/** Stores texts by key on the phone, until they are removed. */
export interface Storage {
  read(key: string): Promise<string | null>
  /** A text that is too long for the phone is not stored, and removes an earlier one: part of it would be worse than
   * nothing. */
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
  /** Called when another tab of the browser writes the key. Once `isOutdatedBy` returns true, this tab stops
   * writing: its data is out of date. */
  onWrittenElsewhere(key: string, isOutdatedBy: (text: string | null) => boolean): void
}
