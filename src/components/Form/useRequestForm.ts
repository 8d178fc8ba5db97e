import {useRef} from 'react'

import type {Action} from '@/state/requests/actions'
import type {ErrorEntry, SuccessEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'

import type {FormOptions} from './createForm'
import {useForm} from './useForm'

interface RequestFormOptions<Values extends object> extends Omit<FormOptions<Values>, 'onSubmit'> {
  /** Makes the request of valid values. */
  toRequest: (values: Values) => Action
  /** Gets the values as they were sent. The form stays busy, since its screen goes now; on a screen that stays,
   * call `form.reset`. */
  onSuccess(success: SuccessEntry, sent: Values): void
  /** Tells the user, also when he has left the form by then. Otherwise he can try again. */
  onError?(error: ErrorEntry): void
}

/** A form whose values go to the service.
 *
 *     const form = useRequestForm({
 *       initialValues: {name},
 *       schema: object({name: string().required('Name is required.')}),
 *       fields: {name: {submits: true}},
 *       toRequest: values => updateCareEvent({careEventId, values}),
 *       onSuccess: close,
 *       onError: () => showAlert('Oops', 'Unable to save. Please try again.'),
 *     })
 *     useTopBarButton({id: SAVE, text: 'Save', state: form.submitState, onPress: form.submit})
 *     …
 *     <RightAlignedTextInput {...form.input('name')} />
 */
export function useRequestForm<Values extends object>({
  toRequest,
  onSuccess,
  onError,
  ...options
}: RequestFormOptions<Values>) {
  const sent = useRef(options.initialValues)
  const {send} = useRequest({
    onSuccess: success => onSuccess(success, sent.current),
    onError(error) {
      form.finishSubmitting()
      onError?.(error)
    },
    onAbort: () => form.finishSubmitting(),
  })
  const form = useForm({
    ...options,
    onSubmit(values) {
      sent.current = values
      send(toRequest(values))
    },
  })
  return form
}
