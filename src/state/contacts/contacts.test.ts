import {signedInApplication} from '../../../test/startSignedIn'
import {addContact, deleteContact, fetchContacts, updateContact} from './actions'

const application = signedInApplication()

test('a contact is added, changed and deleted', async () => {
  const {send, state, userId} = application()
  const contacts = () => state().contacts.data!
  await send(fetchContacts())
  const before = contacts()
  const robin = {name: 'Robin', phoneNumber: '+13125550199'}
  await send(addContact(robin))
  await send(fetchContacts())
  const {_id: id} = contacts().find(({name}) => name === 'Robin')!
  await send(updateContact(id, {...robin, name: 'Robin Lee', userId, isSelf: false}))
  await send(fetchContacts())
  expect(contacts().find(({_id}) => _id === id)!.name).toBe('Robin Lee')
  await send(deleteContact(id))
  expect(contacts()).toEqual(before)
})
