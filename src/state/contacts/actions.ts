import {keyBy} from 'es-toolkit'

import {getAuthorizedUserId} from '../authorization/selectors'
import {flag, list, needed, or, type Read, record, text} from '../readers'
import {createAction} from '../requests/actions'
import {defaultValidateStatus} from '../requests/batch'
import {changing} from '../requests/change'
import {findNewRecord} from '../requests/lostAnswer'
import {path} from '../requests/path'

/** Somebody who can get a text message after an impact: a recipient. */
export const Contact = record({
  _id: needed(text),
  name: or(text, ''),
  phoneNumber: or(text, ''),
  /** Whether it is the user. */
  isSelf: or(flag, false),
})
export type Contact = Read<typeof Contact>

type NewContact = Omit<Contact, '_id' | 'isSelf'> & {isSelf?: boolean}

const contactUrl = (contactId: string) => path`/contacts/${contactId}`

export const FETCH_CONTACTS = 'contacts/FETCH_CONTACTS'
export const fetchContacts = createAction(FETCH_CONTACTS, () => ({
  request: {url: '/contacts', answer: list(Contact)},
}))

export const ADD_CONTACT = 'contacts/ADD_CONTACT'
export const addContact = createAction(
  ADD_CONTACT,
  (contact: NewContact) => ({
    request: {url: '/contacts', method: 'POST', data: contact, answer: Contact},
  }),
  contact =>
    changing([contact], {
      records: [],
      fetchAgain: () => [fetchContacts()],
      whenUnanswered: findNewRecord({
        sent: contact,
        read: fetchContacts,
        select: ({contacts: {data}}) => data && keyBy(data, ({_id}) => _id),
        update: (id, state) => updateContact(id, {userId: getAuthorizedUserId(state)!, ...contact}),
      }),
    }),
)

const changingContact = <Changed extends {contactId: string}>(changed: Changed) =>
  changing([changed], {
    records: [`contacts/${changed.contactId}`],
    fetchAgain: () => [fetchContacts()],
  })

export const UPDATE_CONTACT = 'contacts/UPDATE_CONTACT'
export const updateContact = createAction(
  UPDATE_CONTACT,
  (contactId: string, contact: NewContact & {userId: string}) => ({
    request: {url: contactUrl(contactId), method: 'PUT', data: contact},
  }),
  (contactId, {name, phoneNumber, isSelf}) =>
    changingContact({contactId, name, phoneNumber, ...(isSelf !== undefined && {isSelf})}),
)

export const DELETE_CONTACT = 'contacts/DELETE_CONTACT'
export const deleteContact = createAction(
  DELETE_CONTACT,
  (contactId: string) => ({
    request: {
      url: contactUrl(contactId),
      method: 'DELETE',
      // The service answers for a contact that is gone as for one of another user.
      validateStatus: (status: number) =>
        defaultValidateStatus(status) || status === 403 || status === 404,
    },
  }),
  contactId => changingContact({contactId}),
)
