import type {Incoming} from './router'

const MOST_ENTRIES = 5000
const LONGEST_BODY = 20_000

export type JournalEntry = {
  method: string
  path: string
  query: Record<string, string>
  headers: Incoming['headers']
  body: unknown
  status: number | null
  isBatchItem: boolean
}

/** A photo is several megabytes; its beginning is enough to recognise it. */
const shorten = (body: unknown) => {
  const text = JSON.stringify(body) ?? ''
  return text.length > LONGEST_BODY ? `${text.slice(0, 200)}… (${text.length} characters)` : body
}

/** Every call received, for tests to look up what was sent. */
export function createJournal() {
  const entries: JournalEntry[] = []
  return {
    entries: (): readonly JournalEntry[] => entries,
    note(call: Incoming, isBatchItem: boolean): JournalEntry {
      const entry = {
        method: call.method,
        path: call.path,
        query: call.query.toRecord(),
        headers: call.headers,
        body: shorten(call.body),
        status: null,
        isBatchItem,
      }
      entries.push(entry)
      if (entries.length > MOST_ENTRIES) entries.splice(0, MOST_ENTRIES / 10)
      return entry
    },
    clear() {
      entries.length = 0
    },
  }
}
