import type {IncomingHttpHeaders} from 'node:http'

import type {User} from './data'
import type {Query} from './query'
import {notFound, ServiceError} from './ServiceError'

export type Incoming = {
  method: string
  path: string
  query: Query
  headers: IncomingHttpHeaders
  body: unknown
}

type NameIn<Segment extends string> = Segment extends `${string}:${infer Name}` ? Name : never
type ParameterNames<Path extends string> = Path extends `${infer First}/${infer Rest}`
  ? NameIn<First> | ParameterNames<Rest>
  : NameIn<Path>

export type Call<Parameter extends string = string> = Incoming & {
  parameters: Record<Parameter, string>
}
type SignedInCall<Parameter extends string = string> = Call<Parameter> & {user: User}

/** The answer of an endpoint that needs another status or type than 200 and JSON. */
export class Reply {
  constructor(
    readonly body: unknown = {},
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

type Answer = unknown
type Route = {
  method: string
  pattern: RegExp
  names: string[]
  /** Sorts fixed segments before parameters, so that `/vehicles/decoder` is no vehicle id. */
  rank: string
  answer(call: Call): Answer | Promise<Answer>
}

/** `/imeis/*:imei`: text in front of a parameter belongs to the address. */
function compile(path: string) {
  const names: string[] = []
  const segments = path.split('/').map(segment => {
    const [fixed = '', name] = segment.split(':')
    const literal = fixed.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    if (name === undefined) return {pattern: literal, rank: '0'}
    names.push(name)
    return {pattern: `${literal}([^/]+)`, rank: fixed ? '1' : '2'}
  })
  return {
    pattern: new RegExp(`^${segments.map(segment => segment.pattern).join('/')}$`),
    rank: segments.map(segment => segment.rank).join(''),
    names,
  }
}

export function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    throw new ServiceError(400, {message: 'The address is not properly encoded'})
  }
}

export class Router {
  private readonly routes: Route[] = []

  constructor(private readonly requireUser: (call: Incoming) => User) {}

  /** An endpoint that needs no token: `open('POST /log', call => …)`. */
  open = <Path extends string>(
    endpoint: `${string} ${Path}`,
    answer: (call: Call<ParameterNames<Path>>) => Answer | Promise<Answer>,
  ) => {
    const blank = endpoint.indexOf(' ')
    const method = endpoint.slice(0, blank)
    this.routes.push({method, ...compile(endpoint.slice(blank + 1)), answer})
    this.routes.sort((one, other) => one.rank.localeCompare(other.rank))
  }

  /** An endpoint that answers 401 without a valid token. */
  signedIn = <Path extends string>(
    endpoint: `${string} ${Path}`,
    answer: (call: SignedInCall<ParameterNames<Path>>) => Answer | Promise<Answer>,
  ) => {
    this.open(endpoint, call => answer({...call, user: this.requireUser(call)}))
  }

  handles(method: string, path: string) {
    return this.routes.some(route => route.method === method && route.pattern.test(path))
  }

  async answer(incoming: Incoming): Promise<Reply> {
    for (const route of this.routes) {
      const match = route.method === incoming.method && route.pattern.exec(incoming.path)
      if (!match) continue
      const parameters = Object.fromEntries(
        route.names.map((name, index) => [name, decode(match[index + 1] ?? '')]),
      )
      const answer = await route.answer({...incoming, parameters})
      return answer instanceof Reply ? answer : new Reply(answer)
    }
    throw notFound(`No endpoint ${incoming.method} ${incoming.path}`)
  }
}
