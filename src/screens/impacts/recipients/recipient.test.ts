/*
 * Checks how the form's initial values and the resulting rule changes are derived from the store.
 * The state is built by running answered requests through the real root reducer, so the tests also
 * depend on how the reducers store contacts and rules. The first group covers the initial values
 * with the vehicles they select, the last test the changes that are sent.
 */
import {createStore} from 'redux'

import {type Contact, fetchContacts} from '@/state/contacts/actions'
import {fetchDriveAlertsSettings} from '@/state/driveAlerts/actions'
import {type Action} from '@/state/requests/actions'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../../../test/answered'
import {type RecipientTarget, toRecipient, toRuleChanges, toVehicleChoices} from './recipient'

const ana: Contact = {_id: 'ana', name: 'Ana', phoneNumber: '+1 312-555-0142', isSelf: false}

/** The user Kim has three vehicles, two of which inform Ana. */
function know(contacts: Contact[] | null) {
  // A new store for each call keeps the cases independent of each other.
  const store = createStore(rootReducer)
  const answer = (action: Action, data: unknown) => store.dispatch(answered(action, data))
  answer(fetchAccount(), {localUser: {name: 'Kim'}, phoneNumber: '+1 312-555-0163'})
  if (contacts) answer(fetchContacts(), contacts)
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

/**
 * The rules of this vehicle name nobody, so a true in its place can come only from the
 * preselection.
 */
const added = {vehicleId: 'vehicle 1'}

// The expected tuple holds the name, isSelf and whether vehicles 0, 1 and 2 inform him, in this
// order. Vehicle 3 has no rules, so the preselection moves to vehicle 0.
test.each<[string, Contact[] | null, RecipientTarget, [string, boolean | undefined, boolean[]]]>([
  ['the first recipient is the user', [], added, ['Kim', true, [false, true, false]]],
  ['so he is not while others may still come', null, added, ['', undefined, [false, true, false]]],
  ['another one is not known yet', [ana], added, ['', undefined, [false, true, false]]],
  [
    'a vehicle without rules tells nobody',
    [ana],
    {vehicleId: 'vehicle 3'},
    ['', undefined, [true, false, false]],
  ],
  [
    'one who is edited has his vehicles',
    [ana],
    {contactId: 'ana'},
    ['Ana', false, [true, false, true]],
  ],
])('%s', (_, contacts, whom, [name, isSelf, told]) => {
  const state = know(contacts)
  const recipient = toRecipient(state, whom)
  expect(recipient).toEqual(expect.objectContaining({name, isSelf}))
  // Left undefined for a new recipient, so that the vehicles which already inform Ana do not count
  // for him.
  const contactId = 'contactId' in whom ? whom.contactId : undefined
  const vehicles = toVehicleChoices(state.driveAlerts.data, contactId, recipient.vehicles)
  expect(Object.values(vehicles)).toEqual(told)
})

test('only rules that differ from what the user has chosen are changed, whenever they have come', () => {
  // Vehicle 0 informs Ana and is switched off, vehicle 1 is switched on, vehicle 2 already
  // matches, and the last one has no rules. That leaves two changes.
  const choices = {'vehicle 0': false, 'vehicle 1': true, 'vehicle 2': true, 'not loaded': true}
  const path = '/incidentDetection/contacts/ana'
  // toMatchObject also compares the length of an array, so a superfluous third change would fail
  // here.
  expect(toRuleChanges(know([ana]).driveAlerts.data, 'ana', choices)).toMatchObject([
    {settings: {vehicleId: 'vehicle 0'}, instructions: [{op: 'remove', path, value: 'ana'}]},
    {settings: {vehicleId: 'vehicle 1'}, instructions: [{op: 'add', path, value: 'ana'}]},
  ])
  expect(toRuleChanges(know([ana]).driveAlerts.data, 'ana', {})).toEqual([])
})
