import {object, string} from 'yup'

import {createFormClearErrorsAction, createFormResetAction, type FormAction} from '../forms/actions'
import {createPlainAction} from '../requests/actions'
import {VALIDATE} from './types'

// Whether a text can be a VIN, as a form of the store. No screen uses it: what the user types as a VIN is checked by
// `screens/vehicles/add/normalizeVin`.

const VIN_LENGTH = 17

const validationSchema = object({
  vin: string()
    .uppercase()
    .trim()
    .required()
    .min(VIN_LENGTH)
    .max(VIN_LENGTH)
    .matches(/[A-Z0-9]/),
})

export const validate = createPlainAction(
  VALIDATE,
  (vin: string): NonNullable<FormAction['payload']> => ({form: {validationSchema, values: {vin}}}),
)

export const clearErrors = createFormClearErrorsAction(VALIDATE)
export const reset = createFormResetAction(VALIDATE)
