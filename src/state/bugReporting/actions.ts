import {createPlainAction} from '../requests/actions'

export const SET_SHAKE_TO_INVOKE = 'bugReporting/SET_SHAKE_TO_INVOKE'
export const setShakeToInvoke = createPlainAction<boolean>(SET_SHAKE_TO_INVOKE)
