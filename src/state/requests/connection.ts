interface Connection {
  /** The address of the service. */
  address: string
  /** The token of the session; null while nobody is signed in. */
  token: string | null
}

let read: (() => Connection) | undefined

/** Hands in where the service is, and who calls it: the slices that know it build upon this folder. */
export const connectRequests = (reader: () => Connection) => {
  read = reader
}

export function readConnection(): Connection {
  if (!read) throw new Error('The service was called before a store was created')
  return read()
}
