import {isNil, omit, omitBy} from 'es-toolkit'

import {AUTHENTICATE, LOGGED_OUT, type SignInAnswer} from '../authentication/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import {
  type AccountDocument,
  shapeAccount,
  type TripTagDocument,
  toTripTag,
  toUserAccount,
  type UserAccount,
} from './account'
import {
  CHANGE_PASSWORD,
  CHANGE_PREFERRED_UNITS,
  CREATE_ACCOUNT,
  CREATE_ACCOUNT_VIA_OAUTH,
  CREATE_TAG,
  type changePreferredUnits,
  DELETE_ACCOUNT,
  DELETE_TAG,
  type deleteTag,
  FETCH_ACCOUNT,
  UPDATE_PHONE_NUMBER,
  UPDATE_TAG,
  type updatePhoneNumber,
  type updateTag,
} from './actions'

export type UserState = RequestState<UserAccount>

type MetaOf<Creator extends (...args: never[]) => {meta: object}> = ReturnType<Creator>['meta']

const storeSignedInUser = (state: UserState, {data}: ResponsePayload<SignInAnswer>) => ({
  ...state,
  data: shapeAccount(data.user ?? {}),
})

export const userReducer = createSlice<UserState>({
  initialState: {data: null, ...noRequests},
  requests: [
    CREATE_ACCOUNT,
    CREATE_ACCOUNT_VIA_OAUTH,
    // Its answer describes no account: what is stored stays until the sign-out that follows.
    DELETE_ACCOUNT,
    UPDATE_PHONE_NUMBER,
    CHANGE_PASSWORD,
    CHANGE_PREFERRED_UNITS,
    CREATE_TAG,
    DELETE_TAG,
    UPDATE_TAG,
  ],
  fetches: {
    [FETCH_ACCOUNT]: (_, {payload}: StatusAction<ResponsePayload<AccountDocument>>) =>
      toUserAccount(payload!.data),
  },
  cases: {
    [success(AUTHENTICATE)]: storeSignedInUser,
    [success(CREATE_ACCOUNT)]: storeSignedInUser,
    [success(UPDATE_PHONE_NUMBER)]: onAccount<unknown, MetaOf<typeof updatePhoneNumber>>(
      (_account, _answer, {phoneNumber}) => ({phoneNumber}),
    ),
    [success(CHANGE_PREFERRED_UNITS)]: onAccount<unknown, MetaOf<typeof changePreferredUnits>>(
      (_account, _answer, {preferredUnits, preferredFuelEconomyUnits}) =>
        omitBy({preferredUnits, preferredFuelEconomyUnits}, isNil),
    ),
    [success(CREATE_TAG)]: onAccount<Record<string, TripTagDocument>>(({tripLegTags}, created) => {
      const [entry] = Object.entries(created)
      if (!entry) return {}
      const [id, tag] = entry
      return {tripLegTags: {...tripLegTags, [id]: toTripTag(tag, id)}}
    }),
    [success(DELETE_TAG)]: onAccount<unknown, MetaOf<typeof deleteTag>>(
      ({tripLegTags}, _answer, {id}) => ({tripLegTags: omit(tripLegTags, [id])}),
    ),
    [success(UPDATE_TAG)]: onAccount<TripTagDocument, MetaOf<typeof updateTag>>(
      ({tripLegTags}, tag, {id}) => ({tripLegTags: {...tripLegTags, [id]: toTripTag(tag, id)}}),
    ),
  },
  resetOn: LOGGED_OUT,
})

/** Changes the stored account, if there is one, by what an answer and its request tell. */
function onAccount<Answer, Meta extends object = object>(
  change: (account: UserAccount, answer: Answer, meta: Meta) => Partial<UserAccount>,
) {
  return (
    state: UserState,
    {data}: ResponsePayload<Answer>,
    {meta}: StatusAction<unknown, Meta>,
  ): UserState =>
    state.data ? {...state, data: {...state.data, ...change(state.data, data, meta!)}} : state
}
