import {LOGGED_OUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {addContact, type Contact, deleteContact, fetchContacts, updateContact} from './actions'

/** In the order of the service. */
type ContactsState = RequestState<readonly Contact[]>

export const contactsReducer: SliceReducer<ContactsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [fetchContacts, addContact, updateContact, deleteContact],
  cases: [
    on(success(fetchContacts), (state, {data}) => ({...state, data})),
    on(success(addContact), (state, {data}) =>
      change(state, contacts => [...contacts.filter(({_id}) => _id !== data._id), data]),
    ),
    onEach(success(updateContact), (state, {contactId, ...changes}) =>
      change(state, contacts =>
        contacts.map(contact => (contact._id === contactId ? {...contact, ...changes} : contact)),
      ),
    ),
    onEach(success(deleteContact), (state, {contactId}) =>
      change(state, contacts => contacts.filter(({_id}) => _id !== contactId)),
    ),
  ],
  resetOn: LOGGED_OUT,
})

function change(
  state: ContactsState,
  changeContacts: (contacts: readonly Contact[]) => readonly Contact[],
): ContactsState {
  return {...state, data: state.data && changeContacts(state.data)}
}
