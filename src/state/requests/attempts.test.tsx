/*
 * Checks that saving again from one form after a failure leaves one record with the last values,
 * whether or not the service had made it before the connection broke. A table tells how each kind
 * of record is fetched, created and read from the store, and the same scenario runs over all of
 * it. Rules set on the simulator make chosen requests fail. The tests share one signed-in
 * application and its records, so they use distinct names and remove any rule that has no limit.
 */
import {act, renderHook, waitFor} from '@testing-library/react'
import axios from 'axios'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {startSignedIn} from '../../../test/startSignedIn'
import {createCareEvent, fetchCareEvents} from '../careEvents/actions'
import {addContact, fetchContacts} from '../contacts/actions'
import {createCurfew, fetchCurfews} from '../curfews/actions'
import {type Circle, newCurfew, newGeoZone} from '../fences/fence'
import {fetchGeoZones, geoZoneActions} from '../geoZones/actions'
import type {RequestSlice, RootState} from '../rootReducer'
import {getStore} from '../store'
import {createTag, fetchAccount} from '../user/actions'
import {fetchSharedUsers, shareVehicle} from '../vehicleSharing/actions'
import type {VehicleRole} from '../vehicles/vehicle'
import type {Action} from './actions'
import {useRequest} from './useRequest'

let application: Awaited<ReturnType<typeof startSignedIn>>
let vehicleId: string
beforeAll(async () => {
  // jsdom tells of every connection that breaks.
  jest.spyOn(console, 'error').mockImplementation()
  application = await startSignedIn()
  vehicleId = application.vehicleId
})
afterAll(async () => {
  application.signOut()
  await application.simulator.close()
})

interface Kind {
  slice: RequestSlice
  path: string
  fetch: () => Action
  create: (name: string) => Action
  select: (state: RootState) => object | null | undefined
}
/**
 * A function, because both ids are set in beforeAll, long after the table below has been built.
 */
const owner = () => ({vehicleId, createdBy: application.userId})
const shape: Circle = {
  type: 'CIRCLE',
  radius: 402.336,
  loc: {type: 'POINT', coordinates: [41.87811, -87.6298]},
}
const at = '2030-01-01T12:00:00.000Z'
const kinds: Record<string, Kind> = {
  curfew: {
    slice: 'curfews',
    path: '*/fences',
    fetch: () => fetchCurfews({vehicleId}),
    create: name => createCurfew(vehicleId, {...newCurfew(owner()), name}),
    select: ({curfews}) => curfews.data?.[vehicleId],
  },
  'geo-zone': {
    slice: 'geoZones',
    path: '*/fences',
    fetch: () => fetchGeoZones({vehicleId}),
    create: name => geoZoneActions.create(vehicleId, {...newGeoZone(owner()), name, shape}),
    select: ({geoZones}) => geoZones.data?.[vehicleId],
  },
  recipient: {
    slice: 'contacts',
    path: '/contacts',
    fetch: fetchContacts,
    create: name => addContact({name, phoneNumber: '+1 312 555 0142'}),
    select: ({contacts}) => contacts.data,
  },
  'care event': {
    slice: 'careEvents',
    path: '*/careevents',
    fetch: () => fetchCareEvents({vehicleId}),
    create: displayName => {
      const due = {dueMiles: 0, notifyMiles: 0, dueDate: at, notifyDate: at}
      const values = {...due, displayName, serviceCenter: 'Midas', notes: undefined, vehicleId}
      return createCareEvent({vehicleId, values: {...values, status: 'pending'}})
    },
    select: ({careEvents}) => careEvents.data,
  },
  tag: {
    slice: 'user',
    path: '*/tags/',
    fetch: fetchAccount,
    create: name => createTag({name, color: '#663ab7'}),
    select: ({user}) => user.data?.tripLegTags,
  },
  invitation: {
    slice: 'vehicleSharing',
    path: '/share',
    fetch: () => fetchSharedUsers(vehicleId),
    create: name => share(`${name.replace(' ', '.')}@example.com`, 'viewer'),
    select: ({vehicleSharing: {data}}) =>
      Object.values(data?.[vehicleId]?.pendingInvitations ?? {}).map(({invitationEmailTo}) => ({
        name: invitationEmailTo.replace('.', ' ').replace(/@.*/, ''),
      })),
  },
}

const share = (email: string, role: VehicleRole) =>
  shareVehicle({vehicleId, email, role, vehicleName: 'Blue Comet', shouldCloneAlertSettings: false})

/** Sends from one form, time and again, and waits for what comes of it. */
function openForm(slice: RequestSlice) {
  // Grows over all saves of the form, so each save compares only what was added after its own
  // start.
  const told: string[] = []
  const reactions = {onSuccess: () => told.push('saved'), onError: () => told.push('failed')}
  const {result} = renderHook(() => useRequest(slice, reactions), {
    wrapper: ({children}: {children: ReactNode}) => (
      <Provider store={getStore()}>{children}</Provider>
    ),
  })
  return async (action: Action, outcome: 'saved' | 'failed') => {
    const before = told.length
    act(() => result.current.send(action))
    // The list has to equal one outcome: a save that reports both success and failure does not
    // pass.
    await waitFor(() => expect(told.slice(before)).toEqual([outcome]))
  }
}

const endConnection = (path: string, end: 'lost' | 'cut') =>
  application.control('rule', {method: 'POST', path, [end]: true, times: 1})

describe.each(Object.entries(kinds))('%s', (_, {slice, path, fetch, create, select}) => {
  test.each([
    ['was made', 'lost'],
    ['was not made', 'cut'],
  ] as const)(
    'what %s when the connection broke is there once, as it was saved last',
    async (_, end) => {
      await application.send(slice, create(`First ${end}`))
      // Loads the first record into the store, so that it counts as there before. Without loaded
      // records countAttempt leaves an action as it is, and nothing would be looked for later.
      await application.send(slice, fetch())
      // All three saves go through one form, since an attempt builds on the one that failed before
      // it there.
      const save = openForm(slice)
      await endConnection(path, end)
      // Like the one that is there already.
      await save(create(`First ${end}`), 'failed')
      // Now the look for a made record fails, and with it the save, before anything is created.
      // This rule has no limit, so it has to be removed before the third save.
      await application.control('rule', {method: 'GET', path: '*', status: 503})
      await save(create(`Second ${end}`), 'failed')
      await axios.delete(`${application.simulator.address}/sim/rule`)
      // After "lost" the look finds the unheard-of "First lost", which is new and matches what was
      // sent, and renames it. After "cut" it finds nothing new, and the record is created.
      await save(create(`Third ${end}`), 'saved')
      await application.send(slice, fetch())
      const names = Object.values(select(application.state())!)
        .map(record => record.displayName ?? record.name)
        .filter(name => name?.endsWith(` ${end}`))
      expect(names.sort()).toEqual([`First ${end}`, `Third ${end}`])
    },
  )
})

test('what the service has refused is not looked for', async () => {
  await application.send('contacts', fetchContacts())
  const save = openForm('contacts')
  const contact = {name: 'Refused', phoneNumber: '+1 312 555 0143'}
  await application.control('rule', {method: 'POST', path: '/contacts', status: 422, times: 1})
  await save(addContact(contact), 'failed')
  // Any look would fail from here on, so the save below succeeds only if it creates the contact
  // straight away.
  await application.control('rule', {method: 'GET', path: '/contacts', status: 500})
  await save(addContact(contact), 'saved')
  await axios.delete(`${application.simulator.address}/sim/rule`)
})

test('somebody who has got the vehicle although nobody heard of it gets the role that was chosen last', async () => {
  await application.send('vehicleSharing', fetchSharedUsers(vehicleId))
  const save = openForm('vehicleSharing')
  await endConnection('/share', 'lost')
  await save(share('noor@quorvel.example', 'viewer'), 'failed')
  await save(share('noor@quorvel.example', 'admin'), 'saved')
  await application.send('vehicleSharing', fetchSharedUsers(vehicleId))
  const {users} = application.state().vehicleSharing.data![vehicleId]!
  // For a list toMatchObject compares the length too, so a second user would fail the test.
  expect(Object.values(users)).toMatchObject([{email: 'noor@quorvel.example', role: 'admin'}])
})
