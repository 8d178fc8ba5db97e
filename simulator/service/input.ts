import type {Schema} from 'yup'
import {ValidationError} from 'yup'

import {badRequest} from './ServiceError'

/** Reads what a caller sent. Nothing is converted: "5" is no number. */
export function read<T>(schema: Schema<T>, value: unknown): T {
  try {
    // Casting what is valid already only adds the defaults of absent members.
    return schema.cast(schema.validateSync(value, {strict: true}))
  } catch (failure) {
    if (failure instanceof ValidationError) throw badRequest(failure.message)
    throw failure
  }
}
