/** One step of a JSON Patch, in which the service takes and sends partial changes of its records. */
export interface PatchOperation {
  op: 'add' | 'replace' | 'remove'
  path: string
  value?: unknown
}
