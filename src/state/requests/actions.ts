import {now} from '@/platform/clock/clock'

import type {Read} from '../readers'

/** A plain record that asks for a change of the store. Never change or copy it after it was dispatched: answers
 * refer to the action itself, and are matched to it by identity. */
export interface Action<
  Payload = unknown,
  Meta extends ActionMeta | undefined = ActionMeta | undefined,
> {
  type: string
  payload?: Payload
  meta?: Meta
  /** The id of the component that sent it through `useAsyncActionDispatcher`. */
  componentId?: string
  [extra: string]: unknown
}

type ActionMeta = object

export const REQUEST_TASK_STRATEGIES = {
  takeLatest: 'takeLatest',
  takeEvery: 'takeEvery',
  takeLeading: 'takeLeading',
} as const
type RequestTaskStrategy = keyof typeof REQUEST_TASK_STRATEGIES

export interface RequestMeta {
  requestTaskStrategy?: RequestTaskStrategy
  /** Key of the table of running requests; by default the type followed by the address. */
  requestTaskIdentifier?: string
  /** False: a 401 answer raises no session-expired alert. */
  useGlobal401ResponseHandler?: boolean
  /** False: a token in the answer is ignored. */
  updateAuthToken?: boolean
  /** True: the request is not aborted by a rebuilt navigation tree or a sign-out. */
  mustArrive?: boolean
  /** True for what is read because the user saves something, and waits for it. */
  isPartOfSave?: boolean
  /** True: a success shows that the service can be reached. What has failed is sent again then. */
  isSignOfLife?: boolean
  timestamp?: string
}

export interface RequestConfig {
  url: string
  method?: string
  params?: Record<string, unknown>
  data?: unknown
  headers?: Record<string, string>
  timeout?: number
  /** Reads the answer's data. The request fails if there is none. */
  answer?: (data: unknown) => unknown
  validateStatus?: (status: number) => boolean
  batchValidateStatus?: (statusCode: number) => boolean
  batchValidateResponse?: (
    validateStatus?: (statusCode: number) => boolean,
  ) => (response: ResponsePayload) => boolean
}

export interface BatchRequestItem {
  url: string
  method: string
  query?: Record<string, unknown>
  body?: unknown
  /** Reads the answer to this item. */
  answer?: (data: unknown) => unknown
}

/** The answer to an item of a batch. */
export type BatchAnswer<Data = unknown> =
  | {statusCode: number; data: Data; refusal?: undefined}
  /** `refusal` is what the service gives as the reason. */
  | {statusCode: number; data?: undefined; refusal: unknown}

/** What is stored of a successful answer: everything but the request object. */
export interface ResponsePayload<Data = unknown> {
  data: Data
  status: number
  headers: Record<string, string>
  config: RequestConfig
}

/** What is stored of a failure. An answer of status 207 with a refused item has no `name`. */
export interface RequestErrorPayload {
  name?: string
  message?: string
  code?: string
  config?: RequestConfig
  response?: Pick<ResponsePayload, 'data' | 'headers' | 'status'>
  status?: number
  data?: unknown
  headers?: Record<string, string>
  /** What an earlier attempt from the same form has made, and what could neither be changed nor removed. */
  made?: unknown
}

export type RequestAction<Meta extends ActionMeta = ActionMeta> = Action<
  {request: RequestConfig},
  Meta & RequestMeta
>

/** The answer to an asynchronous action; its meta is that action's, with the action itself added. */
export type StatusAction<Payload = unknown, Meta extends ActionMeta = ActionMeta> = Action<
  Payload,
  Meta & RequestMeta & {action: Action}
>

/** Some kind of action: what a creator makes, or the outcomes of that. */
export interface ActionKind<Meant extends AnyAction> {
  readonly type: string
  /** Tells whether an action is of this kind, also to tasks: `takeEvery(fetchDays.is, …)`. */
  readonly is: (action: AnyAction) => action is Meant
}

/** The actions of a kind. */
export type ActionOf<Kind> = Kind extends {
  is(action: AnyAction): action is infer Meant extends AnyAction
}
  ? Meant
  : never

/** What a creator makes. */
interface Created<Payload, Meta extends ActionMeta | undefined> extends Action<Payload, Meta> {
  payload: Payload
  meta: Meta
}

type Creator<Args extends unknown[], Payload, Meta extends ActionMeta | undefined> = ((
  ...args: Args
) => Created<Payload, Meta>) &
  ActionKind<Created<Payload, Meta>>

/** What the reader of a request, or those of the items of a batch, make of the answer. */
type DataOf<Request> = Request extends {answer: infer Reads extends (data: unknown) => unknown}
  ? // What the service has refused is not read.
    Read<Reads> | (Request extends {validateStatus: unknown} ? undefined : never)
  : Request extends {url: '/batch'; data: infer Items}
    ? {[Name in keyof Items]: BatchAnswer<DataOf<Items[Name]>>}
    : unknown

/** What comes back for an action: the answer of the service or, for a promise, its result. */
export type AnswerTo<Asked> = Asked extends {payload: {request: infer Request}}
  ? ResponsePayload<DataOf<Request>>
  : Asked extends {payload: {promise: Promise<infer Result>}}
    ? Result
    : unknown

interface OutcomeOf<Asked extends AnyAction, Payload>
  extends Action<Payload, Asked['meta'] & {action: Asked}> {
  payload: Payload
  meta: Asked['meta'] & {action: Asked}
}

type Success<Asked extends AnyAction> = OutcomeOf<Asked, AnswerTo<Asked>>
/** The success of what a creator makes, for a task that reads it. */
export type SuccessOf<Creator> = Success<ActionOf<Creator>>
/** A batch of which items were refused holds the others, too. */
type Failure<Asked extends AnyAction> = OutcomeOf<
  Asked,
  RequestErrorPayload & (AnswerTo<Asked> extends {data: infer Data} ? {data?: Data} : unknown)
>

export type ActionStatus =
  | 'SUCCESS'
  | 'ERROR'
  | 'ABORT'
  | 'VALID'
  | 'CLEAR_SUCCESS'
  | 'CLEAR_ERROR'
  | 'CLEAR_SUCCESSES'
  | 'CLEAR_ERRORS'
  | 'EMPTY'
  | 'RESET'

export const createStatusActionType = (status: ActionStatus, type: string) => `${type}_${status}`

const kindOf = (type: string) => ({type, is: (action: AnyAction) => action.type === type})

const toOutcome = (status: ActionStatus) => (asked: string | {type: string}) =>
  typeof asked === 'string'
    ? createStatusActionType(status, asked)
    : kindOf(createStatusActionType(status, asked.type))

/** The outcomes of what a creator makes, as in `success(fetchDays)`; of a type, the type of that outcome. */
export const success = toOutcome('SUCCESS') as {
  <Asked extends AnyAction>(creator: ActionKind<Asked>): ActionKind<Success<Asked>>
  (type: string): string
}
export const error = toOutcome('ERROR') as {
  <Asked extends AnyAction>(creator: ActionKind<Asked>): ActionKind<Failure<Asked>>
  (type: string): string
}
export const aborted = toOutcome('ABORT') as {
  <Asked extends AnyAction>(creator: ActionKind<Asked>): ActionKind<OutcomeOf<Asked, undefined>>
  (type: string): string
}
export const clearSuccess = (type: string) => createStatusActionType('CLEAR_SUCCESS', type)

export function createStatusAction<Payload>(
  status: ActionStatus,
  {action, payload}: {action: Action; payload?: Payload},
): StatusAction<Payload> {
  const answer = {type: createStatusActionType(status, action.type), meta: {...action.meta, action}}
  return payload === undefined ? answer : {...answer, payload}
}

/** Creates actions without a timestamp. The first argument is the payload unless a function makes it. */
export function createPlainAction(type: string): Creator<[], undefined, undefined>
export function createPlainAction<Payload>(
  type: string,
): Creator<[payload: Payload], Payload, undefined>
export function createPlainAction<Args extends unknown[], Payload>(
  type: string,
  toPayload: (...args: Args) => Payload,
): Creator<Args, Payload, undefined>
export function createPlainAction<Args extends unknown[], Payload, Meta extends ActionMeta>(
  type: string,
  toPayload: ((...args: Args) => Payload) | undefined,
  toMeta: (...args: Args) => Meta,
): Creator<Args, Payload, Meta>
export function createPlainAction(
  type: string,
  toPayload: (...args: never[]) => unknown = first,
  toMeta?: (...args: never[]) => ActionMeta,
) {
  const create = (...args: never[]) => {
    const action: Action = {type}
    const payload = toPayload(...args)
    if (payload !== undefined) action.payload = payload
    if (toMeta) action.meta = toMeta(...args)
    return action
  }
  return Object.assign(create, kindOf(type))
}

type Timestamped<Meta = object> = Meta & {timestamp: string}

/** Creates actions with a timestamp in their meta, by which late answers are recognised. */
export function createAction(type: string): Creator<[], undefined, Timestamped>
export function createAction<Payload>(
  type: string,
): Creator<[payload: Payload], Payload, Timestamped>
export function createAction<Args extends unknown[], Payload>(
  type: string,
  toPayload: (...args: Args) => Payload,
): Creator<Args, Payload, Timestamped>
export function createAction<Args extends unknown[], Payload, Meta extends ActionMeta>(
  type: string,
  toPayload: ((...args: Args) => Payload) | undefined,
  toMeta: (...args: Args) => Meta,
): Creator<Args, Payload, Timestamped<Meta>>
export function createAction(
  type: string,
  toPayload: (...args: never[]) => unknown = first,
  toMeta?: (...args: never[]) => ActionMeta,
) {
  return createPlainAction(type, toPayload, (...args: never[]) => ({
    ...toMeta?.(...args),
    timestamp: nextTimestamp(),
  }))
}

let latest = 0

/** Unique and ascending, even when the clock is set back: requests are identified and ordered by it. */
function nextTimestamp() {
  latest = Math.max(latest + 1, now())
  return new Date(latest).toISOString()
}

const first = (...args: unknown[]) => args[0]

export const ABORT = 'asyncRequests/ABORT'
export const abort = createPlainAction(ABORT, (requestTaskIdentifier: string) => ({
  requestTaskIdentifier,
}))

export const ABORT_PENDING_REQUESTS = 'asyncRequests/ABORT_PENDING_REQUESTS'
export const abortPendingRequests = createPlainAction(ABORT_PENDING_REQUESTS)

/** An action as the tasks' patterns see it: of any shape. */
export interface AnyAction {
  type: string
  payload?: unknown
  meta?: object
}

export const isRequestAction = (action: AnyAction): action is RequestAction =>
  hasPayloadField(action, 'request')

export const hasPayloadField = ({payload}: AnyAction, field: string): boolean =>
  typeof payload === 'object' &&
  payload !== null &&
  (payload as Record<string, unknown>)[field] != null
