import {LOGGED_OUT} from '../authentication/actions'
import {type StatusAction, success} from '../requests/actions'
import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import {ADD_CONTACT, type Contact, DELETE_CONTACT, FETCH_CONTACTS, UPDATE_CONTACT} from './actions'

/** In the order of the service. What is added or changed shows after the next fetch. */
export type ContactsState = RequestState<readonly Contact[]>

export const contactsReducer = createSlice<ContactsState>({
  initialState: {data: null, ...noRequests},
  requests: [ADD_CONTACT, UPDATE_CONTACT, DELETE_CONTACT],
  fetches: {[FETCH_CONTACTS]: 'asItIs'},
  cases: {
    [success(DELETE_CONTACT)]: (state, _, {meta}: StatusAction<unknown, {contactId: string}>) => ({
      ...state,
      data: state.data && state.data.filter(({_id}) => _id !== meta!.contactId),
    }),
  },
  resetOn: LOGGED_OUT,
})
