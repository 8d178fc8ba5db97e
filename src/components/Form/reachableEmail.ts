import {string} from 'yup'

/** Checks an e-mail address to which mail will be sent. It must have a complete domain: "nina@quorvel" cannot
 * be reached. Users who already have an account with such an address can still sign in. */
export const reachableEmail = (message: string) =>
  string()
    .trim()
    .email(message)
    .matches(/@.+\../, {message, excludeEmptyString: true})
