import {useEffect} from 'react'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {ErrorEntry} from '@/state/requests/createSlice'

import type {FormOptions} from './createForm'
import {type Form, useForm} from './useForm'
import {type RecordSaveOptions, useRecordSave} from './useRecordSave'

export interface RecordFormOptions<Values extends object, Kept>
  extends Omit<FormOptions<Values>, 'initialValues' | 'onSubmit'>,
    Omit<RecordSaveOptions<Values, Kept>, 'onFailure'> {
  /** Informs the user, even if he has left the form. If it is still open, he can try again. */
  onError?(error: ErrorEntry): void
}

/** A form that makes a record or edits one. What the user has left alone follows the service's first answer, and what
 * he has changed is laid over the newest record before that is sent. Upon success the form stays busy, since its screen
 * goes now; on a screen that stays, call `form.reset`.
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
  const {save} = useRecordSave({
    edited,
    toValues,
    toRequest,
    onSuccess,
    onFailure(error) {
      form.finishSubmitting()
      if (error) onError?.(error)
    },
  })
  const form = useForm({
    ...options,
    initialValues: toValues(edited?.record),
    onSubmit: values => save({before: form.initialValues, after: values}),
  })

  useFollowedRecord(form, edited?.record, toValues)
  return form
}

/** Updates the fields that the user has not changed when the service's answer arrives. */
export function useFollowedRecord<Values extends object, Kept>(
  form: Pick<Form<Values>, 'follow'>,
  record: Kept | undefined,
  toValues: (record: Kept) => Values,
) {
  const follow = useLatestCallback(() => {
    if (record !== undefined) form.follow(toValues(record))
  })
  useEffect(() => follow(), [record, follow])
}
