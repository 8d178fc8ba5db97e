import {createStore} from 'redux'

import {type Contact, fetchContacts} from '@/state/contacts/actions'
import {fetchDriveAlertsSettings} from '@/state/driveAlerts/actions'
import {type Action, createStatusAction} from '@/state/requests/actions'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {toRecipient, toRuleChanges} from './recipient'

const ana: Contact = {_id: 'ana', name: 'Ana', phoneNumber: '+1 312-555-0142', isSelf: false}

/** The user Kim has three vehicles, and two of them tell Ana. */
function know(contacts: Contact[]) {
  const store = createStore(rootReducer)
  const answer = (action: Action, data: unknown) =>
    store.dispatch(createStatusAction('SUCCESS', {action, payload: {data}}))
  answer(fetchAccount(), {localUser: {name: 'Kim'}, phoneNumber: '+1 312-555-0163'})
  answer(fetchContacts(), contacts)
  answer(
    fetchDriveAlertsSettings({userId: 'kim'}),
    [{ana: 'ana'}, {}, {ana: 'ana'}].map((told, index) => ({
      _id: `rules ${index}`,
      vehicleId: `vehicle ${index}`,
      incidentDetection: {enabled: true, contacts: told},
    })),
  )
  return store.getState()
}

test.each([
  ['the first recipient is the user', [], undefined, ['Kim', true, ['vehicle 0']]],
  ['another one is not known yet', [ana], undefined, ['', undefined, ['vehicle 0']]],
  ['one who is edited has his vehicles', [ana], 'ana', ['Ana', false, ['vehicle 0', 'vehicle 2']]],
])('%s', (_, contacts, contactId, [name, isSelf, vehicleIds]) => {
  expect(toRecipient(know(contacts), contactId)).toMatchObject({name, isSelf, vehicleIds})
})

test('only the rules of vehicles that were chosen or given up are changed', () => {
  const changes = toRuleChanges(know([ana]).driveAlerts.data, 'ana', {
    before: ['vehicle 0', 'vehicle 2'],
    after: ['vehicle 1', 'vehicle 2', 'not loaded'],
  })
  const path = '/incidentDetection/contacts/ana'
  expect(changes).toMatchObject([
    {settings: {vehicleId: 'vehicle 0'}, instructions: [{op: 'remove', path, value: 'ana'}]},
    {settings: {vehicleId: 'vehicle 1'}, instructions: [{op: 'add', path, value: 'ana'}]},
  ])
})
