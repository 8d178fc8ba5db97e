import {isPlainObject} from 'es-toolkit'

/** Merges a partial document into a stored one. Records are merged member by member; everything else is
 * replaced, including lists. Neither document is changed, and untouched members stay the same objects. */
export function mergeDocuments<Document>(stored: Document, changes: unknown): Document {
  return merge(stored, changes) as Document
}

function merge(stored: unknown, changes: unknown): unknown {
  if (!isPlainObject(stored) || !isPlainObject(changes)) return changes
  const merged = {...stored}
  for (const [key, value] of Object.entries(changes)) {
    if (value !== undefined) merged[key] = merge(stored[key], value)
  }
  return merged
}
