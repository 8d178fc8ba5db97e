import {setTimeout} from 'node:timers/promises'
import {boolean, type InferType, mixed, number, object, string} from 'yup'

const isTextRecord = (value: unknown): value is Record<string, string> =>
  typeof value === 'object' &&
  value !== null &&
  Object.values(value).every(text => typeof text === 'string')

export const ruleSchema = object({
  method: string(),
  // A star stands for any text.
  path: string().required(),
  delay: number().min(0).max(120_000),
  status: number().integer().min(200).max(599),
  body: mixed().nullable(),
  headers: mixed<Record<string, string>>(isTextRecord),
  /** Closes the connection without an answer. */
  cut: boolean(),
  /** Closes the connection after the call was carried out, so that only the answer is lost. */
  lost: boolean(),
  times: number().integer().min(1),
})
type Rule = InferType<typeof ruleSchema>

/** Rules of tests for single calls: to delay them, to fail them, or to cut the connection. */
export function createRules() {
  let rules: Rule[] = []
  let dropping = new AbortController()

  const matches = (rule: Rule, method: string, path: string) =>
    (!rule.method || rule.method.toUpperCase() === method) &&
    new RegExp(
      `^${rule.path
        .split('*')
        .map(part => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
        .join('.*')}$`,
    ).test(path)

  return {
    add(rule: Rule) {
      rules.unshift({...rule})
    },
    clear() {
      rules = []
      dropping.abort()
      dropping = new AbortController()
    },
    /** Ends early when the rules are dropped: so a test holds calls back until it has looked. */
    async wait(delay: number) {
      // The end of the service does not wait for it.
      await setTimeout(delay, undefined, {ref: false, signal: dropping.signal}).catch(() => {})
    },
    /** The newest rule for a call; one that was used as often as asked is dropped. */
    take(method: string, path: string): Rule | undefined {
      const rule = rules.find(candidate => matches(candidate, method, path))
      if (rule?.times) {
        rule.times -= 1
        if (rule.times === 0) rules = rules.filter(other => other !== rule)
      }
      return rule
    },
  }
}
