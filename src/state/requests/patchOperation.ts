import {isPlainObject} from 'es-toolkit'

/** One step of a JSON Patch, in which the service takes and sends partial changes of its records. */
export interface PatchOperation {
  op: 'add' | 'replace' | 'remove'
  path: string
  value?: unknown
}

/** Applies a patch the way the service does: missing parents are made, and what is already gone may be
 * removed once more. */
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
