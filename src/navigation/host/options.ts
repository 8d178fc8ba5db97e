import type {ScreenOptions} from './host.types'

type PlainRecord = Record<string, unknown>

const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

function merge(below: PlainRecord, above: PlainRecord): PlainRecord {
  const merged = {...below}
  for (const [name, value] of Object.entries(above)) {
    if (value === undefined) continue
    const replaced = merged[name]
    // A component is replaced as a whole: the props of one must not be merged with the name of another.
    const joins = name !== 'component' && isRecord(value) && isRecord(replaced)
    merged[name] = joins ? merge(replaced, value) : value
  }
  return merged
}

/** Lays options over others: records member by member, any other value replaces what it covers. */
export const mergeOptions = (...layers: readonly ScreenOptions[]): ScreenOptions =>
  layers.reduce<ScreenOptions>((below, above) => merge({...below}, {...above}), {})
