import {groupBy, mapValues} from 'es-toolkit'
import type {ValidationError} from 'yup'

import {type ActionStatus, createStatusActionType, error} from '../requests/actions'
import {createSlice} from '../requests/createSlice'

type Fields<Value = unknown> = Readonly<Record<string, Value>>

export interface FormState {
  errors: readonly string[]
  errorMessage: string | null
  /** The values at the last validation. */
  fieldValues: Fields
  fieldErrors: Fields<object>
  /** Whether the form was ever validated. */
  isDirty: boolean
}

const untouched: FormState = {
  errors: [],
  errorMessage: null,
  fieldValues: {},
  fieldErrors: {},
  isDirty: false,
}

/** Stores the result of a form's last validation, until it is validated again, cleared or reset. */
export function createFormReducer(type: string) {
  const status = (word: ActionStatus) => createStatusActionType(word, type)
  return createSlice<FormState>({
    initialState: untouched,
    cases: [
      {
        [type]: state => ({...state, isDirty: true}),
        [error(type)]: (state, {errors, message, value, inner}: ValidationError) => ({
          ...state,
          errors,
          errorMessage: message,
          fieldValues: value,
          fieldErrors: groupBy(inner, ({path}) => path ?? ''),
        }),
        [status('VALID')]: withoutErrors,
        [status('CLEAR_ERRORS')]: state => withoutErrors(state, state.fieldValues),
      },
    ],
    resetOn: status('RESET'),
  })
}

const withoutErrors = (state: FormState, fieldValues: Fields): FormState => ({
  ...state,
  errors: [],
  errorMessage: null,
  fieldValues,
  fieldErrors: mapValues(fieldValues, () => ({})),
})
