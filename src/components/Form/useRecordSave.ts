import {useRef} from 'react'

import type {Action} from '@/state/requests/actions'
import type {ErrorEntry, SuccessEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'

import type {Edited} from './EditedRecord'
import {layEdits} from './layEdits'

export interface RecordSaveOptions<Values extends object, Kept> {
  /** Given by `EditedRecord`. Without it the form makes a new record. */
  edited: Edited<Kept> | undefined
  /** What the form begins with. */
  toValues: (record: Kept | undefined) => Values
  /** Makes the request of valid values, and of the record that they change. */
  toRequest: (values: Values, record: Kept | undefined) => Action
  /** Gets the values as they were sent. */
  onSuccess(success: SuccessEntry, sent: Values): void
  /** Without an error there is nothing to tell. */
  onFailure(error?: ErrorEntry): void
}

/** Saves what a form has made of a record. What its user has changed is laid over the newest record before that is
 * sent. Most forms have it from `useRecordForm`. */
export function useRecordSave<Values extends object, Kept>({
  edited,
  toValues,
  toRequest,
  onSuccess,
  onFailure,
}: RecordSaveOptions<Values, Kept>) {
  const sent = useRef<Values>(undefined)
  const fail = (error?: ErrorEntry) =>
    onFailure(error && !edited?.leaveIfGone(error) ? error : undefined)
  const reading = useRequest()
  const saving = useRequest({
    onSuccess: success => onSuccess(success, sent.current!),
    onError: fail,
    onAbort: fail,
  })
  const send = (values: Values, record?: Kept) => {
    sent.current = values
    saving.send(toRequest(values, record))
  }
  return {
    isSaving: reading.isSending || saving.isSending,
    save({before, after}: {before: Values; after: Values}) {
      if (!edited) return send(after)
      reading.run(async request => {
        const {error, record} = await edited.readForSaving(request)
        if (record === undefined) fail(error)
        else send(layEdits({before, after, newest: toValues(record)}), record)
      })
    },
  }
}
