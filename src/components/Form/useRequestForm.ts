import type {Action} from '@/state/requests/actions'

import {type RecordFormOptions, useRecordForm} from './useRecordForm'

interface RequestFormOptions<Values extends object, Asked extends Action>
  extends Omit<RecordFormOptions<Values, never, Asked>, 'edited' | 'toRequest' | 'toValues'> {
  /** Only the first value is used. */
  initialValues: Values
  /** Creates the request from valid values. */
  toRequest: (values: Values) => Asked
}

/** A form whose values are sent to the service. To edit a record, use `useRecordForm`.
 *
 *     const form = useRequestForm({
 *       initialValues: {email: ''},
 *       schema: object({email: string().required('Email is required.')}),
 *       fields: {email: {submits: true}},
 *       toRequest: ({email}) => requestPasswordReset(email),
 *       onSuccess: close,
 *       onError: () => showAlert('Oops', 'Unable to send. Please try again.'),
 *     })
 *     useTopBarButton({id: SEND, text: 'Send', state: form.submitState, onPress: form.submit})
 *     …
 *     <RightAlignedTextInput {...form.input('email')} />
 */
export const useRequestForm = <Values extends object, Asked extends Action>({
  initialValues,
  ...options
}: RequestFormOptions<Values, Asked>) =>
  useRecordForm({...options, edited: undefined, toValues: () => initialValues})
