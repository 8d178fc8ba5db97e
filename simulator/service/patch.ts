import {array, mixed, object, type Schema, string} from 'yup'

import {read} from './input'
import {badRequest} from './ServiceError'

export type Operation = {op: 'add' | 'replace' | 'remove'; path: string; value?: unknown}

const patchSchema = array(
  object({
    op: mixed<Operation['op']>().oneOf(['add', 'replace', 'remove']).required(),
    path: string().required(),
    value: mixed().nullable(),
  }),
).required()

/** The members that may be patched, with what they take; `*` stands for one name. */
export type Patchable = Record<string, Schema>

function schemaFor(patchable: Patchable, path: string): Schema | undefined {
  const names = path.split('/')
  const match = Object.entries(patchable).find(([pattern]) => {
    const expected = pattern.split('/')
    return (
      expected.length === names.length &&
      expected.every((name, index) => name === '*' || name === names[index])
    )
  })
  return match?.[1]
}

/** Reads a list of changes at any member. */
export function readOperations(body: unknown): Operation[] {
  const operations = read(patchSchema, body)
  for (const {path} of operations) readPath(path)
  return operations
}

/** Reads a list of changes; one at any other member than these is refused. */
export function readPatch(body: unknown, patchable: Patchable): Operation[] {
  return readOperations(body).map(({op, path, value}) => {
    const schema = schemaFor(patchable, path)
    if (!schema) throw badRequest(`"${path}" cannot be changed`)
    return op === 'remove' ? {op, path} : {op, path, value: read(schema, value)}
  })
}

const UNSAFE_NAMES = new Set(['__proto__', 'constructor', 'prototype'])

function readPath(path: string): string[] {
  const names = path.split('/').slice(1)
  if (names.length === 0 || names.some(name => UNSAFE_NAMES.has(name))) {
    throw badRequest(`"${path}" cannot be changed`)
  }
  return names.map(name => name.replaceAll('~1', '/').replaceAll('~0', '~'))
}

function apply(document: object, {op, path, value}: Operation) {
  const names = readPath(path)
  const last = names.pop() ?? ''
  let parent = document
  for (const name of names) {
    const child: unknown = Reflect.get(parent, name)
    if (typeof child === 'object' && child !== null) {
      parent = child
      continue
    }
    if (op === 'remove') return
    const created = {}
    Reflect.set(parent, name, created)
    parent = created
  }
  if (op === 'remove') Reflect.deleteProperty(parent, last)
  else Reflect.set(parent, last, value)
}

/**
 * Changes the document in place. Missing parents are created and what is already gone may be
 * removed again: the application sends changes against what it saw last.
 */
export function applyPatch(document: object, operations: Operation[]) {
  for (const operation of operations) apply(document, operation)
}
