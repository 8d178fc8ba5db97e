import {string} from 'yup'

/** The address of somebody whom the service has not written to yet. Without the end of its domain ("nina@quorvel") no
 * mail would reach him; who has an account with such a one can still sign in. */
export const addressToWriteTo = (message: string) =>
  string()
    .trim()
    .email(message)
    .matches(/@.+\../, {message, excludeEmptyString: true})
