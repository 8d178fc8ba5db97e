import {mapValues, omit} from 'es-toolkit'

import {authenticateViaLocalUserLogin, LOGGED_OUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  shapeAccount,
  type TripTagDocument,
  toTripTag,
  toUserAccount,
  type UserAccount,
} from './account'
import {
  changePassword,
  changePreferredUnits,
  createAccount,
  createAccountViaOAuth,
  createTag,
  deleteAccount,
  deleteTag,
  fetchAccount,
  updatePhoneNumber,
  updateTag,
} from './actions'

interface UserState extends RequestState<UserAccount> {
  /** Whether the account was requested and has not arrived since. */
  isOutdated: boolean
}

export const userReducer: SliceReducer<UserState> = createSlice({
  initialState: {data: null, isOutdated: false, ...noRequests},
  requests: [
    fetchAccount,
    createAccount,
    createAccountViaOAuth,
    // The answer holds no account: the stored one stays until the sign-out that follows.
    deleteAccount,
    updatePhoneNumber,
    changePassword,
    changePreferredUnits,
    createTag,
    deleteTag,
    updateTag,
  ],
  cases: [
    on(fetchAccount, state => ({...state, isOutdated: true})),
    on(success(fetchAccount), (state, {data}) => ({
      ...state,
      data: toUserAccount(data),
      isOutdated: false,
    })),
    on([success(authenticateViaLocalUserLogin), success(createAccount)], (state, {data}) => ({
      ...state,
      data: shapeAccount(data.user),
    })),
    onEach(success(updatePhoneNumber), (state, {phoneNumber}) =>
      changeAccount(state, {phoneNumber}),
    ),
    onEach(changePreferredUnits, (state, units) => changeAccount(state, units)),
    on(success(createTag), (state, {data}) => putTags(state, data)),
    onEach(success(deleteTag), (state, {id}) =>
      changeAccount(state, {tripLegTags: omit(state.data?.tripLegTags ?? {}, [id])}),
    ),
    onEach(updateTag, (state, {id, ...edit}) => {
      const tag = state.data?.tripLegTags[id]
      return tag ? putTags(state, {[id]: {...tag, ...edit}}) : state
    }),
    on(success(updateTag), (state, {data}, {meta: {changed}}) =>
      putTags(state, {[changed[0]!.id]: data}),
    ),
  ],
  resetOn: LOGGED_OUT,
})

/** Changes the stored account, if there is one. */
const changeAccount = (state: UserState, changes: Partial<UserAccount>): UserState =>
  state.data ? {...state, data: {...state.data, ...changes}} : state

const putTags = (state: UserState, tags: Record<string, TripTagDocument>) =>
  changeAccount(state, {
    tripLegTags: {...state.data?.tripLegTags, ...mapValues(tags, toTripTag)},
  })
