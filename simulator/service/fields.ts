import {isPlainObject} from 'es-toolkit'

import type {Incoming} from './router'

/** Ids, device numbers and months: what differs from call to call. */
const VARYING = /^([\da-f]{24}|\d+|[\da-f]{4}|[A-HJ-NPR-Z\d]{17})$/

const toName = (key: string) => (VARYING.test(key) ? '{id}' : key)

/** Changes the fields of an answer, which have names like "GET /vehicles/{id}/fences [].schedule[].timeFrom". What
 * becomes undefined is left out. */
export function changeFields(
  {method, path}: Incoming,
  body: unknown,
  change: (field: string, value: unknown) => unknown,
) {
  const look = (value: unknown, place: string): unknown => {
    if (Array.isArray(value)) return value.map(item => look(item, `${place}[].`))
    if (!isPlainObject(value)) return value
    const members = Object.entries(value).flatMap(([key, member]) => {
      if (member === undefined) return []
      const field = place + toName(key)
      const changed = change(field, member)
      return changed === undefined
        ? []
        : [[key, look(changed, Array.isArray(changed) ? field : `${field}.`)]]
    })
    return Object.fromEntries(members)
  }
  return look(body, `${method} ${path.split('/').map(toName).join('/')} `)
}

/** A star in the pattern stands for any text. */
export function isNamed(field: string, pattern: string) {
  const [start = '', end] = pattern.split('*')
  return end === undefined ? field === start : field.startsWith(start) && field.endsWith(end)
}
