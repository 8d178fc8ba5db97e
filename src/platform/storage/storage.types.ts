/** One text a key, kept on the phone until it is removed. */
export interface Storage {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
  /** Tells what another tab of the browser writes. Once the answer is true, this one writes nothing any more: what it
   * holds is out of date. */
  onWrittenElsewhere(key: string, isOutdatedBy: (text: string | null) => boolean): void
}
