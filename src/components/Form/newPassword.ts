import {string} from 'yup'

const MIN_LENGTH = 8

/** Validates a new password. Signing in accepts any password, since older rules may have applied. */
export const newPassword = (tooShort: string, missing = tooShort) =>
  string().required(missing).min(MIN_LENGTH, tooShort)
