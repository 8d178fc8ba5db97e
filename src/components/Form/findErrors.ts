import {type AnyObjectSchema, ValidationError} from 'yup'

/** The first error message for each field. */
export function findErrors(
  schema: AnyObjectSchema | undefined,
  values: object,
): ReadonlyMap<string, string> {
  const errors = new Map<string, string>()
  try {
    schema?.validateSync(values, {abortEarly: false})
  } catch (failure) {
    if (!(failure instanceof ValidationError)) throw failure
    for (const {path = '', message} of failure.inner) {
      if (!errors.has(path)) errors.set(path, message)
    }
  }
  return errors
}
