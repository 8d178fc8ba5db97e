/** What stands before a 2048-bit RSA key in a public key that names its algorithm (RFC 5280). Its 24 bytes
 * end between two digits of base64, so the two texts can be joined. */
const ALGORITHM = 'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8A'
const BARE_KEY_START = 'MIIBCgKCAQEA'

/** Android names the algorithm in the key, iOS gives the bare key. The service expects the former. */
export const withAlgorithm = (publicKey: string): string =>
  publicKey.startsWith(BARE_KEY_START) ? ALGORITHM + publicKey : publicKey
