import {LOGGED_OUT} from '../authentication/actions'
import {type ResponsePayload, success} from '../requests/actions'
import {type ChangedBy, changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  ADD_CONTACT,
  type Contact,
  DELETE_CONTACT,
  type deleteContact,
  FETCH_CONTACTS,
  UPDATE_CONTACT,
  type updateContact,
} from './actions'

/** In the order of the service. */
type ContactsState = RequestState<readonly Contact[]>

export const contactsReducer: SliceReducer<ContactsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [ADD_CONTACT, UPDATE_CONTACT, DELETE_CONTACT],
  fetches: {[FETCH_CONTACTS]: 'asItIs'},
  cases: {
    [success(ADD_CONTACT)]: (state, {data}: ResponsePayload<Contact>) =>
      change(state, contacts => [...contacts.filter(({_id}) => _id !== data._id), data]),
    [success(UPDATE_CONTACT)]: changeEach(
      (state: ContactsState, {contactId, ...changes}: ChangedBy<typeof updateContact>) =>
        change(state, contacts =>
          contacts.map(contact => (contact._id === contactId ? {...contact, ...changes} : contact)),
        ),
    ),
    [success(DELETE_CONTACT)]: changeEach(
      (state: ContactsState, {contactId}: ChangedBy<typeof deleteContact>) =>
        change(state, contacts => contacts.filter(({_id}) => _id !== contactId)),
    ),
  },
  resetOn: LOGGED_OUT,
})

function change(
  state: ContactsState,
  changeContacts: (contacts: readonly Contact[]) => readonly Contact[],
): ContactsState {
  return {...state, data: state.data && changeContacts(state.data)}
}
