/*
 * Derives the locale and the country code from the answer to a successful sign-in. `data` is null
 * until then, and a default locale is used if the answer has no user or the user has no locale.
 */
import {AUTHENTICATE, type SignInAnswer} from '../authentication/actions'
import {type ResponsePayload, success} from '../requests/actions'
import {createSlice} from '../requests/createSlice'

export interface LocalizationState {
  data: {
    locale: string
    /** The region in which telephone numbers are read and written. */
    countryCode: string
  } | null
}

const DEFAULT_LOCALE = 'us-en'

export const localizationReducer = createSlice<LocalizationState>({
  initialState: {data: null},
  cases: {
    [success(AUTHENTICATE)]: (_, {data}: ResponsePayload<SignInAnswer>) => {
      const locale = data.user?.locale ?? DEFAULT_LOCALE
      return {data: {locale, countryCode: locale.slice(-2).toUpperCase()}}
    },
  },
})
