import {useEffect, useEffectEvent, useRef} from 'react'

import type {Action} from '@/state/requests/actions'
import type {ErrorEntry, SuccessEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'

import type {FormOptions} from './createForm'
import type {Edited} from './EditedRecord'
import {layEdits} from './layEdits'
import {useForm} from './useForm'

export interface RecordFormOptions<Values extends object, Kept>
  extends Omit<FormOptions<Values>, 'initialValues' | 'onSubmit'> {
  /** Given by `EditedRecord`. Without it the form makes a new record. */
  edited: Edited<Kept> | undefined
  /** What the form begins with. */
  toValues: (record: Kept | undefined) => Values
  /** Makes the request of valid values, and of the record that they change. */
  toRequest: (values: Values, record: Kept | undefined) => Action
  /** Gets the values as they were sent. The form stays busy, since its screen goes now; on a screen that stays,
   * call `form.reset`. */
  onSuccess(success: SuccessEntry, sent: Values): void
  /** Tells the user, also when he has left the form by then. Otherwise he can try again. */
  onError?(error: ErrorEntry): void
}

/** A form that makes a record or edits one. What the user has left alone follows the service's first answer, and what
 * he has changed is laid over the newest record before that is sent.
 *
 *     <EditedRecord
 *       name="renewal"
 *       read={() => fetchVehicle({vehicleId})}
 *       select={state => findRenewal(state, ids)}
 *       isSentWhole
 *       close={close}
 *     >
 *       {edited => <RenewalForm edited={edited} />}
 *     </EditedRecord>
 *
 *     const form = useRecordForm({
 *       edited,
 *       toValues: renewal => ({name: renewal?.name ?? ''}),
 *       toRequest: values => upsertRenewal({...ids, ...values}),
 *       onSuccess: close,
 *       onError: () => showAlert('Oops', 'Unable to save. Please try again.'),
 *     })
 */
export function useRecordForm<Values extends object, Kept = never>({
  edited,
  toValues,
  toRequest,
  onSuccess,
  onError,
  ...options
}: RecordFormOptions<Values, Kept>) {
  const sent = useRef<Values>(undefined)
  const fail = (error?: ErrorEntry) => {
    form.finishSubmitting()
    if (error && !edited?.leaveIfGone(error)) onError?.(error)
  }
  const {run} = useRequest()
  const {send} = useRequest({
    onSuccess: success => onSuccess(success, sent.current!),
    onError: fail,
    onAbort: fail,
  })
  const save = (values: Values, record?: Kept) => {
    sent.current = values
    send(toRequest(values, record))
  }
  const form = useForm({
    ...options,
    initialValues: toValues(edited?.record),
    onSubmit(after) {
      if (!edited) return save(after)
      const before = form.initialValues
      run(async request => {
        const {error, record} = await edited.readForSaving(request)
        if (record === undefined) fail(error)
        else save(layEdits({before, after, newest: toValues(record)}), record)
      })
    },
  })

  const record = edited?.record
  const follow = useEffectEvent(() => form.follow(toValues(record)))
  useEffect(() => {
    if (record !== undefined) follow()
  }, [record])
  return form
}
