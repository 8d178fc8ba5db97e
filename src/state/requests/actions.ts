import {now} from '@/platform/clock/clock'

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
  timestamp?: string
}

export interface RequestConfig {
  url: string
  method?: string
  params?: Record<string, unknown>
  data?: unknown
  headers?: Record<string, string>
  timeout?: number
  /** True: a write fails if its answer is empty. Reads always need an answer. */
  readsAnswer?: boolean
  /** True: the answer is a text. Otherwise it is a record or a list. */
  readsText?: boolean
  validateStatus?: (status: number) => boolean
  batchValidateStatus?: (statusCode: number) => boolean
  batchValidateResponse?: (
    validateStatus?: (statusCode: number) => boolean,
  ) => (response: ResponsePayload<BatchResponseItem[]>) => boolean
}

export interface BatchRequestItem {
  url: string
  method: string
  query?: Record<string, unknown>
  body?: unknown
}

export interface BatchResponseItem<Data = unknown> {
  statusCode: number
  data: Data
}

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
export const success = (type: string) => createStatusActionType('SUCCESS', type)
export const error = (type: string) => createStatusActionType('ERROR', type)
export const aborted = (type: string) => createStatusActionType('ABORT', type)
export const clearSuccess = (type: string) => createStatusActionType('CLEAR_SUCCESS', type)

export function createStatusAction<Payload>(
  status: ActionStatus,
  {action, payload}: {action: Action; payload?: Payload},
): StatusAction<Payload> {
  const answer = {type: createStatusActionType(status, action.type), meta: {...action.meta, action}}
  return payload === undefined ? answer : {...answer, payload}
}

/** Creates actions without a timestamp. The first argument is the payload unless a function makes it. */
export function createPlainAction(type: string): () => Action<undefined>
export function createPlainAction<Payload>(type: string): (payload: Payload) => Action<Payload>
export function createPlainAction<Args extends unknown[], Payload>(
  type: string,
  toPayload: (...args: Args) => Payload,
): (...args: Args) => Action<Payload>
export function createPlainAction<Args extends unknown[], Payload, Meta extends ActionMeta>(
  type: string,
  toPayload: ((...args: Args) => Payload) | undefined,
  toMeta: (...args: Args) => Meta,
): (...args: Args) => Action<Payload, Meta> & {meta: Meta}
export function createPlainAction(
  type: string,
  toPayload: (...args: never[]) => unknown = first,
  toMeta?: (...args: never[]) => ActionMeta,
) {
  return (...args: never[]) => {
    const action: Action = {type}
    const payload = toPayload(...args)
    if (payload !== undefined) action.payload = payload
    if (toMeta) action.meta = toMeta(...args)
    return action
  }
}

type Timestamped<Meta = object> = Meta & {timestamp: string}

/** Creates actions with a timestamp in their meta, by which late answers are recognised. */
export function createAction(type: string): () => Action<undefined, Timestamped>
export function createAction<Payload>(
  type: string,
): (payload: Payload) => Action<Payload, Timestamped>
export function createAction<Args extends unknown[], Payload>(
  type: string,
  toPayload: (...args: Args) => Payload,
): (...args: Args) => Action<Payload, Timestamped> & {payload: Payload; meta: Timestamped}
export function createAction<Args extends unknown[], Payload, Meta extends ActionMeta>(
  type: string,
  toPayload: ((...args: Args) => Payload) | undefined,
  toMeta: (...args: Args) => Meta,
): (...args: Args) => Action<Payload, Timestamped<Meta>> & {
  payload: Payload
  meta: Timestamped<Meta>
}
export function createAction(
  type: string,
  toPayload: (...args: never[]) => unknown = first,
  toMeta?: (...args: never[]) => ActionMeta,
): (...args: never[]) => Action {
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
interface AnyAction {
  type: string
  payload?: unknown
}

export const isRequestAction = (action: AnyAction): action is RequestAction =>
  hasPayloadField(action, 'request')

export const hasPayloadField = ({payload}: AnyAction, field: string): boolean =>
  typeof payload === 'object' &&
  payload !== null &&
  (payload as Record<string, unknown>)[field] != null
