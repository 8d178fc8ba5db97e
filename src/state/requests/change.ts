import {
  type Action,
  type RequestErrorPayload,
  type RequestMeta,
  type StatusAction,
  success,
} from './actions'
import {defaultValidateStatus, listItems} from './batch'
import type {LostAnswerCheck} from './lostAnswer'
import type {StoreState} from './storeState'

/** Marks a request as a change made by the user: see README.md beside this file. */
export interface ChangeMeta<Item = unknown> extends RequestMeta {
  /** What is changed: one item, or one for each item of a batch. */
  changed: readonly Item[]
  /** Paths of the changed records, such as "a1/rules", which is a part of "a1". A change waits until all
   * earlier ones that touch the same records are answered. */
  records: readonly string[]
  /** Fetches the records again when it is unclear whether the service has made the change. */
  fetchAgain?: (state: StoreState) => readonly Action[]
  /** What to do if no answer comes. "sendAgain" is for changes that can safely be made twice, as most can. A
   * `LostAnswerCheck` finds out whether the change was made. "giveUp" is for those where neither is possible. */
  whenUnanswered: LostAnswerCheck | 'sendAgain' | 'giveUp'
  /** True for changes that no press has caused: the user may leave the page before they are answered. */
  isUnasked?: boolean
  /** The earlier attempt without an answer that this one repeats. */
  repeats?: Action
  onFailure?: (failed: readonly Item[], failure: RequestErrorPayload) => void
}

export type ChangeAction<Item = unknown> = Action<unknown, ChangeMeta<Item>> & {
  meta: ChangeMeta<Item>
}

/** The meta of a request that changes something. Such a request is not aborted when its screen closes or a
 * newer change is sent. */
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

/** Sets a callback for the failure of this change and the items that failed. It is called even if the screen
 * has closed by then. */
export const whenRefused = <Change extends Action & {meta: ChangeMeta}>(
  change: Change,
  onFailure: (failed: Change['meta']['changed'], failure: RequestErrorPayload) => void,
): Change => ({...change, meta: {...change.meta, onFailure}})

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

/** The part of a change that the service has accepted: each item of a batch has its own status. */
export function findAcceptedPart(change: ChangeAction, outcome: StatusAction): ChangeAction | null {
  if (outcome.type === success(change.type)) return change
  const {status, data} = (outcome.payload ?? {}) as RequestErrorPayload
  if (status !== 207) return null
  const answers = listItems(data)
  const changed = change.meta.changed.filter((_, index) =>
    defaultValidateStatus(answers[index]?.statusCode ?? 500),
  )
  return changed.length > 0 ? {...change, meta: {...change.meta, changed}} : null
}
