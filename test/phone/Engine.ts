import {createContext, runInContext} from 'node:vm'

/** A function with unknown parameters. */
export type Callable = {call(...given: unknown[]): unknown}['call']
export type Fields = Record<string, unknown>

/** Node.js has more than the phones' engine: whatever uses it, here or in a package, would only fail on phones. */
const takeAway = `(() => {
  delete Array.prototype.toSorted
  delete Array.fromAsync
  delete Object.groupBy
  delete Map.groupBy
  for (const name of ['Atomics', 'SharedArrayBuffer', 'FinalizationRegistry', 'Iterator', 'WebAssembly']) {
    delete globalThis[name]
  }
  const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()))
  for (const name of Object.getOwnPropertyNames(iterators)) delete iterators[name]
  const formats = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales']
  for (const name of Object.getOwnPropertyNames(Intl)) if (!formats.includes(name)) delete Intl[name]
  RegExp = new Proxy(RegExp, {
    construct(type, given, made) {
      if (given[1]?.includes('v')) throw new SyntaxError('Invalid flags: ' + given[1])
      return Reflect.construct(type, given, made)
    },
  })
  RegExp.prototype.constructor = RegExp
})()`

/** One of the phone's JavaScript threads. It has its own global types, so values from outside are created again
 * in here: otherwise the application would not recognise plain objects. */
export class Engine {
  private readonly context = createContext({})
  readonly global = this.run<Record<string, Callable>>('globalThis')
  private readonly parse = this.run<(text: string) => unknown>('JSON.parse')
  readonly array = this.run<() => unknown[]>('() => []')
  readonly object = this.run<() => Fields>('() => ({})')
  readonly resolved = this.run<(value: unknown) => unknown>('async value => value')

  constructor() {
    this.run(takeAway)
  }

  run<Result = unknown>(code: string, filename?: string): Result {
    return runInContext(code, this.context, {filename})
  }

  copy(value: unknown): unknown {
    return value === undefined ? undefined : this.parse(JSON.stringify(value))
  }

  define(values: Fields) {
    Object.assign(this.global, values)
  }
}
