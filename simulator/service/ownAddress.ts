import type {IncomingMessage} from 'node:http'

/** Stands in answers, pages and live messages for the address of the service. Its readers know it under several: on a
 * phone in the same network, `localhost` is the phone. */
export const OWN_ADDRESS = 'http://own-address.invalid'

/** A name or a number, and perhaps a port. Whoever calls writes it himself, and it becomes part of pages. */
const HOST = /^([\w.-]+|\[[\da-f:.]+\])(:\d+)?$/i

/** Has a text name the address that its reader used, or the one given for all of them. */
export const createAddressing =
  (addressForAll?: string) =>
  (text: string, {headers: {host = ''}}: IncomingMessage) =>
    text.replaceAll(OWN_ADDRESS, addressForAll ?? (HOST.test(host) ? `http://${host}` : ''))

export type Addressing = ReturnType<typeof createAddressing>
