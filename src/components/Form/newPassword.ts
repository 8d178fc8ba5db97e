import {string} from 'yup'

const MIN_LENGTH = 8

interface Messages {
  /** Begins the message for one that is too short. */
  subject?: string
  missing?: string
}

/** Validates a new password. Signing in accepts any password, since older rules may have applied. */
export function newPassword({subject = 'Password must', missing}: Messages = {}) {
  const tooShort = `${subject} be at least ${MIN_LENGTH} characters.`
  return string()
    .required(missing ?? tooShort)
    .min(MIN_LENGTH, tooShort)
}
