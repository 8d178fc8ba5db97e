import type {RootState} from '../rootReducer'
import type {Action, ResponsePayload, StatusAction} from './actions'

/** What tells whether the service has made a change. Both states are without changes on show. */
interface CheckInput {
  before: RootState
  now: RootState
  /** How the service has answered to `read`. */
  reading: StatusAction
}

/** What it tells of a change that the service has made. */
type CheckResult = object | string | true

/** How a change is found whose answer was lost, where the service would make it twice if it were sent again. */
export interface LostAnswerCheck<Made extends CheckResult = CheckResult> {
  /** Asks the service for what tells it. */
  read(state: RootState): Action
  /** Whether enough is known to tell a change from what was there before. Otherwise it is read first. */
  isKnown?(state: RootState): boolean
  /** Null where the service has not made it. */
  find(input: CheckInput): Made | null
  /** Has what an earlier press has made become what is sent now. Without it that is sent anew. */
  update?(made: Made, state: RootState): Action
  /** What the service would have answered; null where there is still something to send. */
  toAnswer?(made: Made, state: RootState): Partial<ResponsePayload> | null
}

type Records = Readonly<Record<string, object>>

interface NewRecord {
  /** What the record has that is made of the change. */
  sent: object
  /** Reads all records of its kind. */
  read: () => Action
  /** They, by id, once they are known. */
  select: (state: RootState) => Records | null | undefined
  /** What cannot be changed makes way: it is removed, and created anew. */
  update: (id: string, state: RootState) => Action
  /** The body that the service would have answered, where that is not the record itself. */
  toBody?: {toBody(record: object): unknown}['toBody']
}

/** For a change that makes a record: one has come that has all that was sent. */
export const findNewRecord = ({
  sent,
  read,
  select,
  update,
  toBody = record => record,
}: NewRecord): LostAnswerCheck<string> => ({
  read,
  isKnown: state => select(state) != null,
  find({before, now}) {
    const known = select(before) ?? {}
    const records = select(now) ?? {}
    return Object.keys(records).find(id => !(id in known) && holds(records[id], sent)) ?? null
  },
  update,
  toAnswer(id, state) {
    const record = select(state)?.[id]
    return record ? {data: toBody(record)} : null
  },
})

/** Whether a record has all that was sent. The service adds to it, also within lists. */
const holds = (record: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent !== null
    ? typeof record === 'object' &&
      record !== null &&
      Object.entries(sent).every(
        ([member, value]) =>
          value === undefined || holds((record as Record<string, unknown>)[member], value),
      )
    : record === sent
