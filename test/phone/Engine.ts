import {createContext, runInContext} from 'node:vm'

/** A function with unknown parameters. */
export type Callable = {call(...given: unknown[]): unknown}['call']
export type Fields = Record<string, unknown>

/** One of the phone's JavaScript threads. It has its own global types, so values from outside are created again
 * in here: otherwise the application would not recognise plain objects. */
export class Engine {
  private readonly context = createContext({})
  readonly global = this.run<Record<string, Callable>>('globalThis')
  private readonly parse = this.run<(text: string) => unknown>('JSON.parse')
  readonly array = this.run<() => unknown[]>('() => []')
  readonly object = this.run<() => Fields>('() => ({})')
  readonly resolved = this.run<(value: unknown) => unknown>('async value => value')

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
