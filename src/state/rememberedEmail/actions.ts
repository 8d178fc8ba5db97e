/*
 * Makes the action whose payload replaces the remembered e-mail address.
 */
import {createPlainAction} from '../requests/actions'

export const SET = 'rememberedEmail/SET'
export const setRememberedEmail = createPlainAction<string>(SET)
