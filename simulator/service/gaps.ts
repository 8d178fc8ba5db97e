import {isPlainObject} from 'es-toolkit'
import {array, type InferType, object, string} from 'yup'

import type {Incoming} from './router'

export const gapsSchema = object({
  /** What a field is instead of its value; left out by default. */
  as: string().oneOf(['nothing', 'null', 'empty']).default('nothing'),
  /** As `GET /sim/gaps` lists them; a star stands for any text. */
  fields: array(string().required()).required(),
})
type Gaps = InferType<typeof gapsSchema>

/** Ids, device numbers and months: what differs from call to call. */
const VARYING = /^([\da-f]{24}|\d+|[\da-f]{4}|[A-HJ-NPR-Z\d]{17})$/

const toName = (key: string) => (VARYING.test(key) ? '{id}' : key)

const emptied = (value: unknown) => {
  if (typeof value === 'string') return ''
  if (Array.isArray(value)) return []
  return isPlainObject(value) ? {} : value
}

/** Takes fields away from what the service sends: a real one leaves out what is empty, or sends null. */
export function createGaps() {
  let gaps: Gaps = {as: 'nothing', fields: []}
  const sent = new Set<string>()
  let isListing = false

  const isMeant = (name: string) =>
    gaps.fields.some(field => {
      const [start = '', end] = field.split('*')
      return end === undefined ? name === start : name.startsWith(start) && name.endsWith(end)
    })

  const without = (value: unknown, place: string): unknown => {
    if (Array.isArray(value)) return value.map(item => without(item, `${place}[].`))
    if (!isPlainObject(value)) return value
    const members = Object.entries(value).flatMap(([key, member]) => {
      const field = place + toName(key)
      if (member === undefined) return []
      if (isListing) sent.add(field)
      if (!isMeant(field))
        return [[key, without(member, Array.isArray(member) ? field : `${field}.`)]]
      if (gaps.as === 'nothing') return []
      return [[key, gaps.as === 'null' ? null : emptied(member)]]
    })
    return Object.fromEntries(members)
  }

  return {
    set(next: Gaps) {
      gaps = next
    },
    /** The fields that were sent since the last call. */
    list() {
      isListing = true
      const fields = [...sent].sort()
      sent.clear()
      return fields
    },
    apply({method, path}: Incoming, body: unknown) {
      if (!isListing && gaps.fields.length === 0) return body
      const address = path.split('/').map(toName).join('/')
      return without(body, `${method} ${address} `)
    },
  }
}
