/** What a test needs of a browser: the rest happens in the page, in the same way for all browsers. */
export interface Tab {
  open(address: string): Promise<void>
  /** Answers the value of an expression in the page. It may be a promise. */
  read<Value>(expression: string): Promise<Value>
  tap(place: Place): Promise<void>
  type(text: string): Promise<void>
  goBack(): Promise<void>
  reload(): Promise<void>
  close(): Promise<void>
}

export interface Place {
  x: number
  y: number
}

export const WINDOW = {width: 400, height: 850}
