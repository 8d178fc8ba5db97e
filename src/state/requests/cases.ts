import type {ActionKind, ActionOf, AnyAction} from './actions'
import type {Case, Cases} from './createSlice'

type AnyKind = ActionKind<AnyAction>
type Named = Pick<AnyKind, 'type'>

interface Change extends AnyAction {
  meta: {changed: readonly unknown[]}
}

type PayloadOf<Handled> = Handled extends {payload: infer Payload} ? Payload : undefined
type ChangedIn<Handled> = Handled extends {meta: {changed: readonly (infer Changed)[]}}
  ? Changed
  : never

/** What a slice does on actions of one or several kinds: their types follow from the creators.
 *
 *     on(success(fetchDays), (state, {data: {days}}, {meta: {vehicleId}}) => …) */
export const on = <State, Kind extends AnyKind>(
  kinds: Kind | readonly Kind[],
  change: (state: State, payload: PayloadOf<ActionOf<Kind>>, action: ActionOf<Kind>) => State,
) => toCases<State>(kinds, change)

/** An action whose payload becomes a field of the slice. */
export const sets = <State, Field extends keyof State>(
  kind: ActionKind<AnyAction & {payload: State[Field]}>,
  field: Field,
) => on(kind, (state: State, payload) => ({...state, [field]: payload}))

/** What a slice does with each item of a change. As the case of the request it shows the change at once, as the case
 * of its success once the service has accepted it.
 *
 *     onEach(deleteTrip, (state, {vehicleId, tripId}) => …) */
export const onEach = <State, Kind extends ActionKind<Change>>(
  kinds: Kind | readonly Kind[],
  change: (state: State, changed: ChangedIn<ActionOf<Kind>>) => State,
) =>
  toCases<State>(
    kinds,
    (state: State, _: unknown, {meta: {changed}}: {meta: {changed: readonly never[]}}) =>
      changed.reduce(change, state),
  )

/** The items that a creator's actions change. */
export type ChangedBy<Creator> = ChangedIn<ActionOf<Creator>>

/** The type of an action says what it carries, so its handler gets nothing else. */
const toCases = <State>(kinds: Named | readonly Named[], change: unknown): Cases<State> =>
  Object.fromEntries([kinds].flat().map(({type}) => [type, change as Case<State>]))
