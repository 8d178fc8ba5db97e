import {mapValues, omit} from 'es-toolkit'

import {AUTHENTICATE, LOGGED_OUT, type SignInAnswer} from '../authentication/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {type ChangedBy, changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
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

interface UserState extends RequestState<UserAccount> {
  /** Whether the account was requested and has not arrived since. */
  isOutdated: boolean
}

const storeSignedInUser = (state: UserState, {data}: ResponsePayload<SignInAnswer>) => ({
  ...state,
  data: shapeAccount(data.user ?? {}),
})

export const userReducer: SliceReducer<UserState> = createSlice({
  initialState: {data: null, isOutdated: false, ...noRequests},
  requests: [
    CREATE_ACCOUNT,
    CREATE_ACCOUNT_VIA_OAUTH,
    // The answer holds no account: the stored one stays until the sign-out that follows.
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
    [FETCH_ACCOUNT]: state => ({...state, isOutdated: true}),
    [success(FETCH_ACCOUNT)]: state => ({...state, isOutdated: false}),
    [success(AUTHENTICATE)]: storeSignedInUser,
    [success(CREATE_ACCOUNT)]: storeSignedInUser,
    [success(UPDATE_PHONE_NUMBER)]: changeAccount(
      (_, {phoneNumber}: ChangedBy<typeof updatePhoneNumber>) => ({phoneNumber}),
    ),
    [CHANGE_PREFERRED_UNITS]: changeAccount(
      (_, units: ChangedBy<typeof changePreferredUnits>) => units,
    ),
    [success(CREATE_TAG)]: (state, {data}: ResponsePayload<Record<string, TripTagDocument>>) =>
      putTags(state, data),
    [success(DELETE_TAG)]: changeAccount(({tripLegTags}, {id}: ChangedBy<typeof deleteTag>) => ({
      tripLegTags: omit(tripLegTags, [id]),
    })),
    [UPDATE_TAG]: changeAccount(({tripLegTags}, {id, ...edit}: ChangedBy<typeof updateTag>) => {
      const tag = tripLegTags[id]
      return tag ? {tripLegTags: {...tripLegTags, [id]: {...tag, ...edit}}} : {}
    }),
    [success(UPDATE_TAG)]: (
      state,
      {data}: ResponsePayload<TripTagDocument>,
      {meta}: StatusAction<unknown, Pick<ReturnType<typeof updateTag>['meta'], 'changed'>>,
    ) => putTags(state, {[meta!.changed[0]!.id]: data}),
  },
  resetOn: LOGGED_OUT,
})

/** Changes the stored account, if there is one. */
function changeAccount<Changed>(
  change: (account: UserAccount, changed: Changed) => Partial<UserAccount>,
) {
  return changeEach((state: UserState, changed: Changed) =>
    state.data ? {...state, data: {...state.data, ...change(state.data, changed)}} : state,
  )
}

const putTags = (state: UserState, tags: Record<string, TripTagDocument>): UserState =>
  state.data
    ? {
        ...state,
        data: {
          ...state.data,
          tripLegTags: {...state.data.tripLegTags, ...mapValues(tags, toTripTag)},
        },
      }
    : state
