/** Replaces secrets in reports. */
const HIDDEN = '[hidden]'

/** Fields that are never reported: credentials, and what a call sends or receives. `t` and `token`
 * are the names under which addresses carry the session and the password reset. */
const hiddenFields = new Set(['authorization', 'body', 'data', 'password', 't', 'token'])

const secretsInText: [pattern: RegExp, replacement: string][] = [
  [/(\/useraccounts\/resetpassword\/)[^/?#\s"]+/gi, `$1${HIDDEN}`],
  [/([?&](?:t|token|authorization)=)[^&#\s"]*/gi, `$1${HIDDEN}`],
  // Session tokens also turn up outside addresses, in the messages of failures.
  [/\beyJ[\w-]+\.[\w-]+\.[\w-]*/g, HIDDEN],
]

/** Prepares what leaves the phone in a report: a copy without tokens, passwords and the bodies of calls. */
export function redact(text: string): string
export function redact(record: object): Record<string, unknown>
export function redact(value: unknown): unknown
export function redact(value: unknown): unknown {
  return copyWithoutSecrets(value, [])
}

function copyWithoutSecrets(value: unknown, parents: readonly object[]): unknown {
  if (typeof value === 'string') {
    return secretsInText.reduce((text, [pattern, by]) => text.replace(pattern, by), value)
  }
  if (typeof value === 'function') return undefined
  if (typeof value !== 'object' || value === null) return value
  if (parents.includes(value)) return '[circular]'

  const within = [...parents, value]
  const copy = (child: unknown) => copyWithoutSecrets(child, within)
  if (Array.isArray(value)) return value.map(copy)
  if ('toJSON' in value && typeof value.toJSON === 'function') return copy(value.toJSON())

  const fields = Object.entries(value)
  if (value instanceof Error) fields.unshift(['name', value.name], ['message', value.message])
  return Object.fromEntries(
    fields.map(([name, field]) => [
      name,
      hiddenFields.has(name.toLowerCase()) && field != null ? HIDDEN : copy(field),
    ]),
  )
}
