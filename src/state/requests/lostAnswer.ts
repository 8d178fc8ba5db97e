import type {Action, ResponsePayload} from './actions'
import type {SuccessOfAction} from './outcomes'
import type {StoreState} from './storeState'

/** What a check can use. Both states are without unconfirmed changes. */
interface CheckInput<Asked> {
  before: StoreState
  now: StoreState
  /** The answer to `read`; undefined if the service has refused it. */
  reading: SuccessOfAction<Asked> | undefined
}

/** What is known about a change that was made. */
type CheckResult = object | string | true

/** Finds out whether the service has made a change whose answer was lost. For changes that would be made twice
 * if they were sent again. */
export interface LostAnswerCheck<
  Made extends CheckResult = CheckResult,
  Asked extends Action = Action,
> {
  /** The request whose answer shows it. */
  read(state: StoreState): Asked
  /** Whether the state already shows what there was before the change. Otherwise it is read first. */
  isKnown?(state: StoreState): boolean
  /** Null if the service has not made the change. */
  find(input: CheckInput<Asked>): Made | null
  /** Whether the service refuses the change when it comes a second time. Browsers and phones repeat a call by
   * themselves if its connection breaks, and report the second answer alone. So a refusal is looked into, too. */
  isRefusedTwice?: boolean
  /** Changes what an earlier attempt has made into what is sent now, or removes it if it is another record.
   * Without it, what was made stays, and the change is sent. */
  update?(made: Made, state: StoreState): Action
  /** The answer that was lost; null if the change still has to be sent. */
  toAnswer?(made: Made, state: StoreState): Partial<ResponsePayload> | null
}

/** Infers the types of a check from its parts. */
export const lostAnswerCheck = <Made extends CheckResult, Asked extends Action>(
  check: LostAnswerCheck<Made, Asked>,
) => check

type Records = Readonly<Record<string, object>>

interface NewRecord {
  /** The fields that the new record must have. */
  sent: object
  /** Fetches all records of this kind. */
  read: () => Action
  /** These records by id, once they are loaded. */
  select: (state: StoreState) => Records | null | undefined
  /** For records that cannot be changed, this deletes the record, and a new one is created. */
  update: (id: string, state: StoreState) => Action
  /** The body of the lost answer, if it is not the record itself. */
  toBody?: {toBody(record: object): unknown}['toBody']
  isRefusedTwice?: boolean
}

/** For changes that create a record: finds a new record with all the fields that were sent. */
export const findNewRecord = ({
  sent,
  read,
  select,
  update,
  toBody = record => record,
  isRefusedTwice,
}: NewRecord): LostAnswerCheck<string> => ({
  read,
  isKnown: state => select(state) != null,
  find({before, now}) {
    const known = select(before) ?? {}
    const records = select(now) ?? {}
    return Object.keys(records).find(id => !(id in known) && holds(records[id], sent)) ?? null
  },
  isRefusedTwice,
  update,
  toAnswer(id, state) {
    const record = select(state)?.[id]
    return record ? {data: toBody(record)} : null
  },
})

/** Whether a record has all the fields that were sent. The service may add others, also within lists. */
const holds = (record: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent !== null
    ? typeof record === 'object' &&
      record !== null &&
      Object.entries(sent).every(
        ([member, value]) =>
          value === undefined || holds((record as Record<string, unknown>)[member], value),
      )
    : record === sent
