import {boolean, object, string} from 'yup'

import type {User} from '../service/data'
import {read} from '../service/input'
import type {Family} from '../service/Service'
import {ServiceError} from '../service/ServiceError'
import type {Contact} from '../types'

const contactSchema = object({
  name: string().required(),
  phoneNumber: string().required(),
  isSelf: boolean(),
}).required()

/** Who gets a text message when a vehicle of the user has an impact. */
export const contacts: Family = ({signedIn}, service) => {
  const ownContact = (user: User, id: string) => {
    const contact = service.data.contacts.get(id)
    if (contact?.userId !== user._id) {
      throw new ServiceError(403, {message: 'This contact does not exist'})
    }
    return contact
  }

  signedIn('GET /contacts', ({user}): Contact[] =>
    [...service.data.contacts.values()].filter(contact => contact.userId === user._id),
  )

  signedIn('POST /contacts', ({user, body}) => {
    const {name, phoneNumber, isSelf = false} = read(contactSchema, body)
    const contact = {_id: service.createId(), userId: user._id, name, phoneNumber, isSelf}
    service.data.contacts.set(contact._id, contact)
    return contact
  })

  signedIn('PUT /contacts/:id', ({user, parameters, body}) => {
    const {name, phoneNumber, isSelf = false} = read(contactSchema, body)
    Object.assign(ownContact(user, parameters.id), {name, phoneNumber, isSelf})
  })

  signedIn('DELETE /contacts/:id', ({user, parameters}) => {
    const {_id} = ownContact(user, parameters.id)
    service.data.contacts.delete(_id)
    for (const {incidentDetection} of service.data.driveAlerts.values()) {
      delete incidentDetection.contacts[_id]
    }
  })
}
