/** One text a key, kept on the phone until it is removed. */
export interface Storage {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}
