import {isPlainObject} from 'es-toolkit'

import type {PatchOperation} from '../requests/patchOperation'

/** Lays a partial document over a stored one. Records are merged member by member, everything else is
 * replaced, lists too; what the changes do not hold stays. Neither is changed, and untouched members
 * keep their identity. */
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

/** Applies a patch the way the service does: missing parents are made, and what is already gone may be
 * removed once more. */
export function patchDocument<Document>(
  document: Document,
  operations: readonly PatchOperation[],
): Document {
  return operations.reduce<unknown>(
    (patched, operation) => patch(patched, operation.path.split('/').slice(1), operation),
    document,
  ) as Document
}

function patch(parent: unknown, path: string[], operation: PatchOperation): unknown {
  const [key = '', ...rest] = path
  const {[key]: member, ...others}: Record<string, unknown> = isPlainObject(parent) ? parent : {}
  if (rest.length > 0) return {...others, [key]: patch(member, rest, operation)}
  return operation.op === 'remove' ? others : {...others, [key]: operation.value}
}
