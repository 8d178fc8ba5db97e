import type {ObjectSchema} from 'yup'

import {type Action, createPlainAction, createStatusActionType} from '../requests/actions'

// Forms whose values and errors are kept in the store. Only `state/VINValidation` is one, and no screen uses it: the
// forms on the screens are written with `components/Form`.

/** Validates values; the outcome is a status action with the word "VALID" or "ERROR". */
export type FormAction<Values extends object = object> = Action<{
  form: {validationSchema: ObjectSchema<Values>; values: Values}
}>

export const createFormClearErrorsAction = (type: string) =>
  createPlainAction(createStatusActionType('CLEAR_ERRORS', type))

export const createFormResetAction = (type: string) =>
  createPlainAction(createStatusActionType('RESET', type))
