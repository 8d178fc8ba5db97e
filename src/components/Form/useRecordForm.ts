import {useEffect} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {Action} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'

import type {FormOptions} from './createForm'
import {type Form, useForm} from './useForm'
import {type RecordSaveOptions, useSavedEdits} from './useRecordSave'

export interface RecordFormOptions<Values extends object, Kept, Asked extends Action>
  extends Omit<FormOptions<Values>, 'initialValues' | 'onSubmit'>,
    Omit<RecordSaveOptions<Values, Kept, Asked>, 'onFailure'> {
  /** Informs the user, even if he has left the form. If it is still open, he can try again. */
  onError?(error: ErrorEntry): void
}

/** A form that creates or edits a record. Fields that the user has not changed are updated by the service's first
 * answer; a save applies the user's changes to the newest record. After a success the form stays busy, because its
 * screen usually closes. On a screen that stays open, call `form.reset`.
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
 *       onError: showNotSaved,
 *     })
 */
export function useRecordForm<Values extends object, Kept, Asked extends Action>({
  edited,
  toValues,
  toRequest,
  onSuccess,
  onError,
  ...options
}: RecordFormOptions<Values, Kept, Asked>) {
  const {save} = useSavedEdits({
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
