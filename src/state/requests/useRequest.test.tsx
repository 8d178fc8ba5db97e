import {act, renderHook, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {useWindow} from '@/platform/appWindow/appWindow'

import {personId} from '../../../simulator/seed/people'
import {startSignedIn} from '../../../test/startSignedIn'
import {tryPassword} from '../authentication/actions'
import {createCareEvent, fetchCareEvents} from '../careEvents/actions'
import {addContact, fetchContacts} from '../contacts/actions'
import {createCurfew, fetchCurfews} from '../curfews/actions'
import {type Circle, newCurfew, newGeoZone} from '../fences/fence'
import {fetchGeoZones, geoZoneActions} from '../geoZones/actions'
import type {RootState} from '../rootReducer'
import {getStore} from '../store'
import {changePassword, createTag, fetchAccount} from '../user/actions'
import {fetchSharedUsers, removeUserAccess, shareVehicle} from '../vehicleSharing/actions'
import type {VehicleRole} from '../vehicles/vehicle'
import type {Action} from './actions'
import {IsOpenContext, useRequest} from './useRequest'

let application: Awaited<ReturnType<typeof startSignedIn>>
let vehicleId: string
beforeAll(async () => {
  // jsdom reports every broken connection.
  jest.spyOn(console, 'error').mockImplementation()
  application = await startSignedIn()
  vehicleId = application.vehicleId
})
afterAll(async () => {
  application.signOut()
  await application.simulator.close()
})

/** A screen that records the outcomes of its presses. */
function openScreen() {
  const told: string[] = []
  const reactions = {onSuccess: () => told.push('saved'), onError: () => told.push('failed')}
  let isOpen = true
  const isStillOpen = () => isOpen
  const {result, unmount} = renderHook(() => useRequest(reactions), {
    wrapper: ({children}: {children: ReactNode}) => (
      <Provider store={getStore()}>
        <IsOpenContext value={isStillOpen}>{children}</IsOpenContext>
      </Provider>
    ),
  })
  return {
    told,
    close: unmount,
    slideOut() {
      isOpen = false
    },
    /** Android takes the window away, and gives another one. */
    loseWindow() {
      renderHook(useWindow).unmount()
      unmount()
      renderHook(useWindow)
    },
    screen: () => result.current,
    async press(action: Action, outcome: 'saved' | 'failed') {
      const before = told.length
      act(() => result.current.send(action))
      await waitFor(() => expect(told.slice(before)).toEqual([outcome]))
      await waitFor(() => expect(result.current.isSending).toBe(false))
    },
  }
}

describe('a press that nobody could find out about', () => {
  interface Kind {
    path: string
    fetch: () => Action
    create: (name: string) => Action
    select: (state: RootState) => object | null | undefined
  }
  const owner = () => ({vehicleId, createdBy: application.userId})
  const shape: Circle = {
    type: 'CIRCLE',
    radius: 402.336,
    loc: {type: 'POINT', coordinates: [41.87811, -87.6298]},
  }
  const at = '2030-01-01T12:00:00.000Z'
  const kinds: Record<string, Kind> = {
    curfew: {
      path: '*/fences',
      fetch: () => fetchCurfews({vehicleId}),
      create: name => createCurfew(vehicleId, {...newCurfew(owner()), name}),
      select: ({curfews}) => curfews.data?.[vehicleId],
    },
    'geo-zone': {
      path: '*/fences',
      fetch: () => fetchGeoZones({vehicleId}),
      create: name => geoZoneActions.create(vehicleId, {...newGeoZone(owner()), name, shape}),
      select: ({geoZones}) => geoZones.data?.[vehicleId],
    },
    recipient: {
      path: '/contacts',
      fetch: fetchContacts,
      create: name => addContact({name, phoneNumber: '+1 312 555 0142'}),
      select: ({contacts}) => contacts.data,
    },
    'care event': {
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
      path: '*/tags/',
      fetch: fetchAccount,
      create: name => createTag({name, color: '#663ab7'}),
      select: ({user}) => user.data?.tripLegTags,
    },
  }
  test.each(
    Object.entries(kinds).flatMap(([name, kind]) =>
      (['lost', 'cut'] as const).map(end => ({name, end, ...kind})),
    ),
  )('leaves one $name, as it was saved last: $end', async ({path, end, fetch, create, select}) => {
    await application.send(create(`First ${end}`))
    await application.send(fetch())
    const {press} = openScreen()
    await application.control('rule', {method: 'GET', path: '*', status: 503})
    await application.control('rule', {method: 'POST', path, [end]: true, times: 1})
    // The same name as the record that exists already.
    await press(create(`First ${end}`), 'failed')
    await press(create(`Second ${end}`), 'failed')
    await application.dropRules()
    await press(create(`Third ${end}`), 'saved')
    await application.send(fetch())
    const names = Object.values(select(application.state())!)
      .map(record => record.displayName ?? record.name)
      .filter(name => name?.endsWith(` ${end}`))
    expect(names.sort()).toEqual([`First ${end}`, `Third ${end}`])
  })

  test('gives somebody who has got the vehicle the role that was chosen last', async () => {
    const share = (role: VehicleRole) => {
      const person = {vehicleId, email: 'noor@quorvel.example', role}
      return shareVehicle({...person, vehicleName: 'Blue Comet', shouldCloneAlertSettings: false})
    }
    await application.send(fetchSharedUsers(vehicleId))
    const {press} = openScreen()
    await application.control('rule', {method: 'GET', path: '*', status: 503})
    await application.control('rule', {method: 'POST', path: '/share', lost: true, times: 1})
    await press(share('viewer'), 'failed')
    await application.dropRules()
    await press(share('admin'), 'saved')
    await application.send(fetchSharedUsers(vehicleId))
    const {users} = application.state().vehicleSharing.data![vehicleId]!
    expect(Object.values(users)).toMatchObject([{email: 'noor@quorvel.example', role: 'admin'}])
  })
})

describe('a form that is corrected after nobody could find out what it had done', () => {
  const share = (email: string) => {
    const person = {vehicleId, email, role: 'viewer' as const}
    return shareVehicle({...person, vehicleName: 'Blue Comet', shouldCloneAlertSettings: false})
  }
  const readPeople = async () => {
    await application.send(fetchSharedUsers(vehicleId))
    const {users, pendingInvitations} = application.state().vehicleSharing.data![vehicleId]!
    return [
      ...Object.values(users).map(({email}) => email),
      ...Object.values(pendingInvitations).map(({invitationEmailTo}) => invitationEmailTo),
    ]
  }

  test.each(['sam@quorvel.example', 'stranger@quorvel.example'])(
    'takes the vehicle away from %s, who was meant by mistake',
    async wrong => {
      const before = await readPeople()
      const {press} = openScreen()
      await application.control('rule', {method: 'GET', path: '*', status: 503})
      await application.control('rule', {method: 'POST', path: '/share', lost: true, times: 1})
      await press(share(wrong), 'failed')
      await application.dropRules()
      await application.control('rule', {method: 'DELETE', path: '*', status: 500, times: 1})
      await press(share('frida@quorvel.example'), 'failed')
      expect(await readPeople()).toEqual([...before, wrong])

      await press(share('frida@quorvel.example'), 'saved')
      expect((await readPeople()).sort()).toEqual([...before, 'frida@quorvel.example'].sort())
      await application.send(removeUserAccess(vehicleId, personId('frida')))
    },
  )

  test('changes the password that an earlier attempt has set', async () => {
    const {press} = openScreen()
    const change = (newPassword: string) =>
      changePassword({currentPassword: 'drive-safely', newPassword})
    await application.control('rule', {path: '/authentications/*', status: 503})
    await application.control('rule', {path: '*/changepassword', lost: true, times: 1})
    await press(change('drive-slowly'), 'failed')
    await application.dropRules()
    await application.control('rule', {path: '*/changepassword', status: 400, times: 1})
    await press(change('drive-carefully'), 'failed')
    await press(change('drive-gently'), 'saved')
    const signIn = tryPassword({email: 'morgan@quorvel.example', password: 'drive-gently'})
    expect(await application.send(signIn)).toBe('success')
  })
})

test('a refused change is not checked', async () => {
  const {press} = openScreen()
  const contact = addContact({name: 'Refused', phoneNumber: '+1 312 555 0143'})
  await application.control('rule', {method: 'POST', path: '/contacts', status: 422, times: 1})
  await press(contact, 'failed')
  await application.control('rule', {method: 'GET', path: '/contacts', status: 500})
  await press(addContact({name: 'Refused', phoneNumber: '+1 312 555 0143'}), 'saved')
  await application.dropRules()
})

test.each([
  {status: 200, way: 'close', reported: []},
  {status: 200, way: 'slideOut', reported: []},
  {status: 422, way: 'close', reported: ['failed']},
  {status: 422, way: 'slideOut', reported: ['failed']},
  {status: 200, way: 'loseWindow', reported: ['saved']},
] as const)(
  'after the screen has closed, but not with its window, only a refusal is still reported: $status, $way',
  async ({status, way, reported}) => {
    const {told, screen, ...ways} = openScreen()
    await application.control('rule', {path: '/contacts', delay: 50, status, body: [], times: 1})
    act(() => screen().send(fetchContacts()))
    ways[way]()
    const isDone = () => application.state().contacts.loading.length === 0
    await waitFor(() => expect(isDone()).toBe(true))
    await waitFor(() => expect(told).toEqual(reported))
  },
)

test('several requests in a row are finished after their screen has closed, and further presses are ignored', async () => {
  const {close, screen} = openScreen()
  const done: string[] = []
  act(() => {
    for (const name of ['first', 'second']) {
      screen().run(async request => {
        for (const step of [1, 2]) {
          const {kind} = await request(fetchContacts())
          done.push(`${name} ${kind === 'success' ? step : kind}`)
        }
      })
    }
  })
  expect(screen().isSending).toBe(true)
  close()
  await waitFor(() => expect(done).toEqual(['first 1', 'first 2']))
})

test('nothing more of a press is sent once its user has signed out', async () => {
  const {screen} = openScreen()
  const call = jest.spyOn(XMLHttpRequest.prototype, 'open')
  act(() =>
    screen().run(async request => {
      for (const _ of ['now', 'after the sign-out']) await request(fetchContacts())
    }),
  )
  application.signOut()
  await waitFor(() => expect(screen().isSending).toBe(false))
  // The first one was already aborted before the browser had sent it.
  expect(call.mock.calls.filter(([, url]) => String(url).includes('/contacts'))).toEqual([])
})
