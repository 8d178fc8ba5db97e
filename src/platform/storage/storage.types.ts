/** Stores texts by key on the phone, until they are removed. */
export interface Storage {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
  /** Called when another tab of the browser writes the key. Once `isOutdatedBy` returns true, this tab stops
   * writing: its data is out of date. */
  onWrittenElsewhere(key: string, isOutdatedBy: (text: string | null) => boolean): void
}
