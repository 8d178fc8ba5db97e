import {badRequest} from './ServiceError'

const asText = (value: unknown): string =>
  Array.isArray(value)
    ? value.map(asText).join(',')
    : value === null || value === undefined
      ? ''
      : typeof value === 'object'
        ? JSON.stringify(value)
        : String(value)

/** The query of a call. An empty value counts as absent; a list is one comma-joined value. */
export class Query {
  private constructor(private readonly values: ReadonlyMap<string, string>) {}

  static fromAddress(search: string) {
    return new Query(new Map(new URLSearchParams(search)))
  }

  /** An item of a batch may carry real lists and booleans. */
  with(values: Record<string, unknown>) {
    const merged = new Map(this.values)
    for (const [name, value] of Object.entries(values)) merged.set(name, asText(value))
    return new Query(merged)
  }

  /** Also true for a key without a value. */
  has(name: string) {
    return this.values.has(name)
  }

  text(name: string): string | undefined {
    return this.values.get(name) || undefined
  }

  flag(name: string): boolean | undefined {
    const value = this.text(name)
    return value === undefined ? undefined : value === 'true'
  }

  list(name: string): string[] {
    return (this.text(name) ?? '').split(',').filter(Boolean)
  }

  number(name: string): number | undefined {
    const value = this.text(name)
    if (value === undefined) return undefined
    const number = Number(value)
    if (!Number.isFinite(number)) throw badRequest(`"${name}" must be a number`)
    return number
  }

  time(name: string): number | undefined {
    const value = this.text(name)
    if (value === undefined) return undefined
    const time = Date.parse(value)
    if (Number.isNaN(time)) throw badRequest(`"${name}" must be a time`)
    return time
  }

  toRecord() {
    return Object.fromEntries(this.values)
  }
}
