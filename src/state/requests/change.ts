import type {RootState} from '../rootReducer'
import {
  type Action,
  type BatchResponseItem,
  type RequestErrorPayload,
  type RequestMeta,
  type StatusAction,
  success,
} from './actions'
import {defaultValidateStatus} from './batch'
import type {LostAnswerCheck} from './lostAnswer'

/** What makes a request a change of the user's: see "How to add" in ARCHITECTURE.md. */
export interface ChangeMeta<Item = unknown> extends RequestMeta {
  /** What is changed, as it is named at the press: one item, or one for each item of a batch. */
  changed: readonly Item[]
  /** Paths of what is written, such as "a1/rules", which is a part of "a1". A change is sent when every
   * earlier one that touches it is answered. */
  records: readonly string[]
  /** Reads the records back when nobody knows whether the service has made the change. */
  fetchAgain?: (state: RootState) => readonly Action[]
  /** What follows when no answer comes. Most changes set or remove something, and are sent again: twice is as good as
   * once. What the service would make twice is looked for; and of what can be neither, nobody can tell more. */
  whenUnanswered: LostAnswerCheck | 'sendAgain' | 'giveUp'
  /** True for what no press has asked for: the user may leave before it is answered. */
  isUnasked?: boolean
  /** The change without an answer that the user sends once more. */
  repeats?: Action
  onFailure?: (failed: readonly Item[], failure: RequestErrorPayload) => void
}

export type ChangeAction<Item = unknown> = Action<unknown, ChangeMeta<Item>> & {
  meta: ChangeMeta<Item>
}

/** The meta of a request that changes something. Each must reach the service: neither a screen that goes
 * nor a newer change ends it. */
export const changing = <Item>(
  changed: readonly Item[],
  {
    records,
    fetchAgain,
    whenUnanswered = 'sendAgain',
    isUnasked,
  }: Pick<ChangeMeta, 'records'> &
    Partial<Pick<ChangeMeta, 'fetchAgain' | 'isUnasked' | 'whenUnanswered'>>,
) => ({
  changed,
  records,
  fetchAgain,
  whenUnanswered,
  isUnasked,
  requestTaskStrategy: 'takeEvery' as const,
  mustArrive: true as const,
})

/** Has somebody told if this very change fails, and which of its items did. By then the screen may be
 * gone. */
export const whenRefused = <Change extends Action & {meta: ChangeMeta}>(
  change: Change,
  onFailure: (failed: Change['meta']['changed'], failure: RequestErrorPayload) => void,
): Change => ({...change, meta: {...change.meta, onFailure}})

/** A slice's case that makes a change item by item: on the request it shows at once, on its success as soon
 * as the service has it. */
export const changeEach =
  <State, Item>(change: (state: State, item: Item) => State) =>
  (state: State, _: unknown, {meta}: Action<unknown, Pick<ChangeMeta<Item>, 'changed'>>) =>
    meta!.changed.reduce((changed, item) => change(changed, item), state)

/** An item of what the action's creator names as changed. */
export type ChangedBy<Creator extends (...args: never[]) => {meta: {changed: readonly unknown[]}}> =
  ReturnType<Creator>['meta']['changed'][number]

interface AnyAction {
  type: string
  meta?: object
}

export const isChange = (action: AnyAction): action is ChangeAction =>
  action.meta !== undefined && 'changed' in action.meta && !('action' in action.meta)

export const sharesRecord = (change: Action, other: Action) =>
  isChange(change) &&
  isChange(other) &&
  change.meta.records.some(record =>
    other.meta.records.some(another => isWithin(record, another) || isWithin(another, record)),
  )

const isWithin = (record: string, whole: string) => `${record}/`.startsWith(`${whole}/`)

/** What the service has accepted of a change: each item of a batch has an answer of its own. */
export function findAcceptedPart(change: ChangeAction, outcome: StatusAction): ChangeAction | null {
  if (outcome.type === success(change.type)) return change
  const {status, data} = (outcome.payload ?? {}) as RequestErrorPayload
  if (status !== 207 || !Array.isArray(data)) return null
  const answers: readonly BatchResponseItem[] = data
  const changed = change.meta.changed.filter((_, index) =>
    defaultValidateStatus(answers[index]?.statusCode ?? 500),
  )
  return changed.length > 0 ? {...change, meta: {...change.meta, changed}} : null
}
