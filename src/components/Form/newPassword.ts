import {string} from 'yup'

const MIN_LENGTH = 8

/** Checks a password that is to be set. Signing in takes whatever was set once. */
export const newPassword = (tooShort: string) => string().min(MIN_LENGTH, tooShort)
