import {isEqual} from 'es-toolkit'

import {
  type Action,
  type ActionStatus,
  aborted,
  createPlainAction,
  createStatusActionType,
  error,
  type RequestErrorPayload,
  type ResponsePayload,
  type StatusAction,
  success,
} from './actions'
import {type Slice, withPendingChanges} from './pendingChanges'

export type SuccessEntry<Data = unknown> = Partial<ResponsePayload<Data>> & {action: Action}
export type ErrorEntry = RequestErrorPayload & {action: Action}

export interface RequestLists {
  /** Actions in flight, in the order in which they were dispatched. */
  loading: readonly Action[]
  /** Outcomes stay here until the store's listeners have been told: a render comes too late. `useRequest` gets them
   * from `outcomes.ts`. */
  errors: readonly ErrorEntry[]
  successes: readonly SuccessEntry[]
}

export interface RequestState<Data = unknown> extends RequestLists {
  /** Null until the first success. */
  data: Data | null
}

export const noRequests: RequestLists = {loading: [], errors: [], successes: []}

/** Handles one action type. Its signature declares the payload and meta that it needs. */
export type Case<State> = {
  handle(state: State, payload: unknown, action: Action): State
}['handle']

export type Cases<State> = Record<string, Case<State>>

export type SliceReducer<State> = (state: Slice<State> | undefined, action: Action) => Slice<State>

interface SliceOptions<State> {
  initialState: State
  /** Requests, promises and other asynchronous actions whose progress the slice records. */
  requests?: readonly {type: string}[]
  /** Run after the bookkeeping of the same action: see `on`, `onEach` and `sets` in `cases.ts`. */
  cases?: readonly Cases<State>[]
  /** The action on which the slice returns to its initial state. */
  resetOn?: string
}

/** Builds a slice's reducer as one table by action type, so that an action which does not concern the slice
 * costs one look-up. Annotate the constant with its type: actions may read the state, so it could not be
 * inferred. */
export function createSlice<State extends object>({
  initialState,
  requests = [],
  cases = [],
  resetOn,
}: SliceOptions<NoInfer<State>>): SliceReducer<State> {
  const table = combine<Slice<State>>([
    ...requests.map(({type}) => requestCases<Slice<State>>(type)),
    withPendingChanges(combine(cases)),
    resetOn ? {[resetOn]: () => initialState} : {},
  ])
  const handlers = new Map(Object.entries(table))

  return (state = initialState, action) => {
    const handle = handlers.get(action.type)
    return handle ? handle(state, action.payload, action) : state
  }
}

/** If several tables handle an action, they run in their order. */
function combine<State>(tables: readonly Cases<State>[]): Cases<State> {
  const combined: Cases<State> = {}
  for (const [type, next] of tables.flatMap(Object.entries<Case<State>>)) {
    const before = combined[type]
    combined[type] = before
      ? (state, payload, action) => next(before(state, payload, action), payload, action)
      : next
  }
  return combined
}

/** The bookkeeping for one type of asynchronous action: it is in `loading` until its outcome, which is then
 * kept until it is cleared. */
function requestCases<State>(type: string): Cases<State> {
  const onLists = (
    change: (lists: RequestLists, payload: unknown, action: Action) => RequestLists,
  ) =>
    ((state: State, payload: unknown, action: Action) =>
      change(state as State & RequestLists, payload, action) as State) satisfies Case<State>

  // Compared by value, because a refused duplicate also removes the request that equals it.
  const finish = (lists: RequestLists, action: Action) => {
    const initiating = (action as StatusAction).meta?.action
    return lists.loading.filter(entry => entry !== initiating && !isEqual(entry, initiating))
  }
  const entry = (payload: unknown, action: Action) => ({
    ...(typeof payload === 'object' ? payload : undefined),
    action: (action as StatusAction).meta!.action,
  })
  const without = <Entry extends {action: Action}>(entries: readonly Entry[], cleared: unknown) =>
    entries.filter(({action}) => action !== cleared)

  return {
    [type]: onLists((lists, _, action) => ({...lists, loading: [...lists.loading, action]})),
    [success(type)]: onLists((lists, payload, action) => ({
      ...lists,
      loading: finish(lists, action),
      successes: [...lists.successes, entry(payload, action)],
    })),
    [error(type)]: onLists((lists, payload, action) => ({
      ...lists,
      loading: finish(lists, action),
      errors: [...lists.errors, entry(payload, action)],
    })),
    [aborted(type)]: onLists((lists, _, action) => ({...lists, loading: finish(lists, action)})),
    [status('CLEAR_SUCCESS')]: onLists((lists, cleared) => ({
      ...lists,
      successes: without(lists.successes, cleared),
    })),
    [status('CLEAR_ERROR')]: onLists((lists, cleared) => ({
      ...lists,
      errors: without(lists.errors, cleared),
    })),
    [status('CLEAR_SUCCESSES')]: onLists(lists => ({...lists, successes: []})),
    [status('CLEAR_ERRORS')]: onLists(lists => ({...lists, errors: []})),
  }
  function status(word: ActionStatus) {
    return createStatusActionType(word, type)
  }
}

export const createEmptyAction = (type: string) =>
  createPlainAction(createStatusActionType('EMPTY', type))
export const createClearErrorAction = (type: string) =>
  createPlainAction<Action>(createStatusActionType('CLEAR_ERROR', type))
export const createClearErrorsAction = (type: string) =>
  createPlainAction(createStatusActionType('CLEAR_ERRORS', type))
export const createClearSuccessAction = (type: string) =>
  createPlainAction<Action>(createStatusActionType('CLEAR_SUCCESS', type))
export const createClearSuccessesAction = (type: string) =>
  createPlainAction(createStatusActionType('CLEAR_SUCCESSES', type))
