import {useRef} from 'react'

import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import type {Action} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import type {SuccessOfAction} from '@/state/requests/outcomes'
import {useRequest} from '@/state/requests/useRequest'

import {applyEdits} from './applyEdits'
import type {Edited} from './EditedRecord'

export interface RecordSaveOptions<Values extends object, Kept, Asked extends Action> {
  /** From `EditedRecord`. Without it, the form creates a new record. */
  edited: Edited<Kept> | undefined
  /** The initial values of the form. */
  toValues: (record: Kept | undefined) => Values
  /** Creates the request from valid values and the record that they change. `unchanged` are the values without the
   * user's changes. */
  toRequest: (values: Values, record: Kept | undefined, unchanged: Values) => Asked
  /** `sent` holds the values that were sent. */
  onSuccess: (success: SuccessOfAction<Asked>, sent: Values) => void
  /** Without an error, the user is already informed. */
  onFailure(error?: ErrorEntry): void
}

interface EditorOptions<Values extends object, Kept, Asked extends Action>
  extends RecordSaveOptions<Values, Kept, Asked> {
  /** Whether the user has entered anything. */
  isChanged: boolean
}

/** For an editor that keeps the values itself, because other screens or animations change them too. All others use
 * `useRecordForm`. */
export function useRecordSave<Values extends object, Kept, Asked extends Action>({
  isChanged,
  ...options
}: EditorOptions<Values, Kept, Asked>) {
  useUnsavedChanges(isChanged)
  return useSavedEdits(options)
}

/** Saves the changes that a form has made to a record. They are applied to the newest record before it is sent. */
export function useSavedEdits<Values extends object, Kept, Asked extends Action>({
  edited,
  toValues,
  toRequest,
  onSuccess,
  onFailure,
}: RecordSaveOptions<Values, Kept, Asked>) {
  const sent = useRef<Values>(undefined)
  const fail = (error?: ErrorEntry) =>
    onFailure(error && !edited?.leaveIfGone(error) ? error : undefined)
  const reading = useRequest()
  const saving = useRequest<Asked>({
    onSuccess: success => onSuccess(success, sent.current!),
    onError: fail,
    onDropped: () => fail(),
  })
  const send = (values: Values, record?: Kept, unchanged = values) => {
    sent.current = values
    saving.send(toRequest(values, record, unchanged))
  }
  return {
    isSaving: reading.isSending || saving.isSending,
    save({before, after}: {before: Values; after: Values}) {
      if (!edited) return send(after)
      reading.run(async request => {
        const read = await edited.readForSaving(request)
        if (read.kind !== 'read') return fail(read.kind === 'error' ? read.error : undefined)
        const {record} = read
        const newest = toValues(record)
        send(applyEdits({before, after, newest}), record, newest)
      })
    },
  }
}
