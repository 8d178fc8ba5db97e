import {isPlainObject} from 'es-toolkit'

/** One operation of a JSON Patch, the format for partial changes of records. */
export interface PatchOperation {
  op: 'add' | 'replace' | 'remove'
  path: string
  value?: unknown
}

/** Applies a patch like the service does: missing parents are created, and removing a missing value is no
 * error. */
export function applyPatch<Document>(
  document: Document,
  operations: readonly PatchOperation[],
): Document {
  return operations.reduce<unknown>(
    (patched, operation) => change(patched, toKeys(operation.path), operation),
    document,
  ) as Document
}

function change(parent: unknown, keys: string[], operation: PatchOperation): unknown {
  const [key = '', ...rest] = keys
  const {[key]: member, ...others} = toRecord(parent)
  if (rest.length > 0) return {...others, [key]: change(member, rest, operation)}
  return operation.op === 'remove' ? others : {...others, [key]: operation.value}
}

const toKeys = (path: string) => path.split('/').slice(1)

const toRecord = (value: unknown): Record<string, unknown> => (isPlainObject(value) ? value : {})
