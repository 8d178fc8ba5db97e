import {type AnyObjectSchema, ValidationError} from 'yup'

/** The message of the first rule that each field breaks. */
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
