import {mapValues} from 'es-toolkit'

import {
  type Action,
  aborted,
  error,
  type RequestErrorPayload,
  type StatusAction,
  success,
} from './actions'
import {findAcceptedPart, isChange} from './change'
import type {Case, Cases} from './createSlice'
import type {StoreState} from './storeState'

/** What a slice keeps while requests that concern it are running. */
interface SliceChanges<State> {
  /** Those requests, in the order in which they were dispatched. */
  awaited: readonly Action[]
  /** The changes among them that are already shown, but not yet accepted by the service. */
  unanswered: readonly Action[]
  accepted: readonly AcceptedChange[]
  /** The slice's fields without these changes; null while there are none. */
  confirmed: Partial<State> | null
}

interface AcceptedChange {
  /** The request and its outcome. */
  steps: readonly Action[]
  /** Fetches sent before the change was accepted: their answers may lack it. */
  older: readonly Action[]
}

export type Slice<State> = State & {changes?: SliceChanges<State>}

/** The slice without the changes that the service has not accepted yet. */
export const confirmedSlice = <State extends object>(slice: Slice<State>): Slice<State> =>
  slice.changes?.confirmed ? {...slice, ...slice.changes.confirmed} : slice

/** The whole state without changes that the service has not accepted yet. */
export const confirmedState = (state: StoreState) =>
  mapValues(state, slice => confirmedSlice<object>(slice)) as StoreState

/** Shows changes before the service has accepted them. Their cases run on top of the confirmed data. A refused
 * change disappears. An accepted one becomes part of the confirmed data, and is applied again to answers of
 * fetches that were already running: so a case may run several times for one action. */
export function withPendingChanges<State extends object>(cases: Cases<State>): Cases<Slice<State>> {
  const run = (state: State, actions: readonly Action[]) =>
    actions.reduce(
      (changed, action) => cases[action.type]?.(changed, action.payload, action) ?? changed,
      state,
    )

  function show(
    confirmed: State,
    {awaited, unanswered, accepted}: Omit<SliceChanges<State>, 'confirmed'>,
  ): Slice<State> {
    if (awaited.length === 0) return without(confirmed, ['changes']) as State
    const changes = {awaited, unanswered, accepted, confirmed: null}
    if (unanswered.length === 0) return {...confirmed, changes}
    return {
      ...run(confirmed, unanswered),
      changes: {...changes, confirmed: without(confirmed, NEVER_CHANGED)},
    }
  }

  const handle =
    (reduce: Case<State>): Case<Slice<State>> =>
    (state, payload, action) => {
      if (isChange(action)) return begin(state, payload, action)
      // Thousands of live messages a second take this path.
      if (!state.changes) return reduce(state, payload, action)
      const confirmed = confirmedSlice(state)
      const next = reduce(confirmed, payload, action)
      return next === confirmed ? state : show(next, state.changes)
    }

  const begin: Case<Slice<State>> = (state, _, action) => {
    const {awaited, unanswered, accepted} = state.changes ?? none
    const isShownAtOnce = isChange(action) && action.type in cases
    return show(isShownAtOnce ? confirmedSlice(state) : run(confirmedSlice(state), [action]), {
      awaited: [...awaited, action],
      unanswered: isShownAtOnce ? [...unanswered, action] : unanswered,
      accepted,
    })
  }

  const end: Case<Slice<State>> = (state, _, outcome: StatusAction) => {
    const request = outcome.meta!.action
    const isOther = (action: Action) => action !== request
    const {awaited, unanswered, accepted} = state.changes ?? none

    const change = isChange(request) ? findAcceptedPart(request, outcome) : null
    const steps = change ? [change, outcome] : [outcome]
    const unknown = bringsRecords(outcome)
      ? accepted.filter(({older}) => older.includes(request))
      : []
    // The answer to a change only holds its own records.
    const older = awaited.filter(other => !isChange(other))
    return show(run(confirmedSlice(state), [...steps, ...unknown.flatMap(other => other.steps)]), {
      awaited: awaited.filter(isOther),
      unanswered: unanswered.filter(isOther),
      accepted: [...accepted, ...(change ? [{steps, older}] : [])]
        .map(other => ({...other, older: other.older.filter(isOther)}))
        .filter(other => other.older.length > 0),
    })
  }

  const table: Cases<Slice<State>> = {}
  for (const [type, reduce] of Object.entries(cases)) table[type] = handle(reduce)
  for (const type of Object.keys(cases)) {
    const isAnswer = type.endsWith(success(''))
    const request = isAnswer ? type.slice(0, -success('').length) : type
    if (isAnswer) table[request] = begin
    for (const toOutcome of [success, error, aborted]) table[toOutcome(request)] = end
  }
  return table
}

/** Also of a batch that has failed, some parts may have come. */
const bringsRecords = ({type, payload, meta}: StatusAction) =>
  type === success(meta!.action.type) ||
  (payload as RequestErrorPayload | undefined)?.status === 207

const none = {awaited: [], unanswered: [], accepted: []}

const NEVER_CHANGED = ['changes', 'loading', 'errors', 'successes']

const without = <State extends object>(state: State, fields: readonly string[]) =>
  Object.fromEntries(
    Object.entries(state).filter(([field]) => !fields.includes(field)),
  ) as Partial<State>
