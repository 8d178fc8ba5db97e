import {isPlainObject} from 'es-toolkit'
import {array, type InferType, object, string} from 'yup'

import {changeFields, isNamed} from './fields'
import type {Incoming} from './router'

export const gapsSchema = object({
  /** What a field is instead of its value; left out by default. */
  as: string().oneOf(['nothing', 'null', 'empty']).default('nothing'),
  /** As `GET /sim/gaps` lists them; a star stands for any text. */
  fields: array(string().required()).required(),
})
type Gaps = InferType<typeof gapsSchema>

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
    apply(call: Incoming, body: unknown) {
      if (!isListing && gaps.fields.length === 0) return body
      return changeFields(call, body, (field, value) => {
        if (isListing) sent.add(field)
        if (!gaps.fields.some(pattern => isNamed(field, pattern))) return value
        if (gaps.as === 'nothing') return undefined
        return gaps.as === 'null' ? null : emptied(value)
      })
    },
  }
}
