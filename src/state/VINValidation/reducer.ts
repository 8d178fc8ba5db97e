import {createFormReducer} from '../forms/createFormReducer'
import {VALIDATE} from './types'

export const vinValidationReducer = createFormReducer(VALIDATE)
