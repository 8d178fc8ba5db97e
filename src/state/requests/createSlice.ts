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
  /** Outcomes stay here for one notification of the store; `useAsyncActionDispatcher` reads them. */
  errors: readonly ErrorEntry[]
  successes: readonly SuccessEntry[]
}

export interface RequestState<Data = unknown> extends RequestLists {
  /** Null until a first success. */
  data: Data | null
}

export const noRequests: RequestLists = {loading: [], errors: [], successes: []}

/** Handles one action type. A case says in its signature which payload and meta it relies on. */
export type Case<State> = {
  handle(state: State, payload: unknown, action: Action): State
}['handle']

/** Makes `data` of an answer. */
type Shape<State> = 'asItIs' | {toData(state: State, action: StatusAction): unknown}['toData']

export type Cases<State> = Record<string, Case<State>>

export type SliceReducer<State> = (state: Slice<State> | undefined, action: Action) => Slice<State>

interface SliceOptions<State> {
  initialState: State
  /** Types of request, promise and other asynchronous actions whose progress the slice records. */
  requests?: readonly string[]
  /** Those among them whose answer becomes `data`: "as it is", or shaped. */
  fetches?: Record<string, Shape<State>>
  /** Actions whose payload becomes one field of the slice. */
  sets?: Record<string, keyof State>
  /** Run after the request bookkeeping of the same action. */
  cases?: Cases<State>
  /** The action on which the slice forgets everything. */
  resetOn?: string
}

/** Builds a slice's reducer as one table from action type to what happens: an action that does not
 * concern the slice costs one look-up, however many requests it knows. Its constant names its type: actions may
 * read the state, which could not be known from its own cases. */
export function createSlice<State extends object>({
  initialState,
  requests = [],
  fetches = {},
  sets = {},
  cases = {},
  resetOn,
}: SliceOptions<NoInfer<State>>): SliceReducer<State> {
  const table = combine<Slice<State>>([
    ...[...new Set([...requests, ...Object.keys(fetches)])].map(requestCases<Slice<State>>),
    withPendingChanges(
      combine([
        ...Object.entries(fetches).map(([type, shape]) => dataCases(type, shape)),
        ...Object.entries(sets).map(
          ([type, field]): Cases<State> => ({
            [type]: (state, payload) => ({...state, [field]: payload}),
          }),
        ),
        cases,
      ]),
    ),
    resetOn ? {[resetOn]: () => initialState} : {},
  ])
  const handlers = new Map(Object.entries(table))

  return (state = initialState, action) => {
    const handle = handlers.get(action.type)
    return handle ? handle(state, action.payload, action) : state
  }
}

/** What several tables say of one action happens in their order. */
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

function dataCases<State>(type: string, shape: Shape<State>): Cases<State> {
  return {
    [success(type)]: (state, payload: ResponsePayload, action: StatusAction) => ({
      ...state,
      data: shape === 'asItIs' ? payload.data : shape(state, action),
    }),
    [createStatusActionType('EMPTY', type)]: state => ({...state, data: null}),
  }
}

/** The bookkeeping of one type of asynchronous action: its place in `loading` from the moment it is
 * dispatched to its outcome, and its outcome from then until it is cleared. */
function requestCases<State>(type: string): Cases<State> {
  const onLists = (
    change: (lists: RequestLists, payload: unknown, action: Action) => RequestLists,
  ) =>
    ((state: State, payload: unknown, action: Action) =>
      change(state as State & RequestLists, payload, action) as State) satisfies Case<State>

  // Compared by value: a refused duplicate takes the request that it equals out of the list too.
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
