import {call, put, takeEvery} from 'redux-saga/effects'
import type {ValidationError} from 'yup'

import {createStatusAction, hasPayloadField} from '../requests/actions'
import type {FormAction} from './actions'

export function* watchForms() {
  yield takeEvery(
    (action: {type: string}): action is FormAction => hasPayloadField(action, 'form'),
    validateForm,
  )
}

function* validateForm(action: FormAction) {
  const {validationSchema, values} = action.payload!.form
  const outcome: ReturnType<typeof createStatusAction> = yield call(() =>
    validationSchema.validate(values, {abortEarly: false}).then(
      payload => createStatusAction('VALID', {action, payload}),
      (payload: ValidationError) => createStatusAction('ERROR', {action, payload}),
    ),
  )
  yield put(outcome)
}
