import {parseMessage} from '@/state/realtime/parseMessage'
import type {Action} from '@/state/requests/actions'

import {toAccountActions} from './userMessage'
import {toRealtimeChange} from './vehicleMessage'

const home = {location: {lastUpdated: '2024-03-05T14:00:00.000Z', value: {lat: 41, lon: -87}}}
const rename = {op: 'replace', path: '/nickName', value: 'Red'}
const correct = {op: 'replace', path: '/odometer', value: 1}

test.each([
  [{stats: {isRunning: true}, vehicleId: 'b'}, {stats: {isRunning: true}}],
  [
    {stats: home, nickName: null, unknown: null},
    {stats: home, unknown: null},
  ],
  [{stats: {location: null, speed: {value: 'fast'}}}, {stats: {speed: {}}}],
  [{stats: null, licensePlate: {number: null, state: 'IL'}}, {licensePlate: {state: 'IL'}}],
  // A new place has no address yet.
  [{stats: {location: {value: {address: null}}}}, {stats: {location: {value: {address: null}}}}],
  [{stats: {location: {...home.location, value: {lat: 91, lon: 181, heading: 0}}}}, {stats: {}}],
  // Parts of records that are only whole with their other members.
  [{deviceProvisioning: {step: 'DRIVE'}}, {deviceProvisioning: {step: 'DRIVE'}}],
])('%j is merged as %j into what is known of a vehicle', (value, merged) => {
  const change = toRealtimeChange('a', {action: 'update', value})
  expect(change?.payload).toEqual({...merged, vehicleId: 'a'})
})

test.each([
  [{action: 'patch', value: [rename, correct]}, [rename]],
  [{action: 'patch', value: [correct]}, null],
  [{action: 'patch', value: 'nickName'}, null],
  [{action: 'update', value: null}, null],
  [{action: 'refetch'}, null],
  ['no JSON', null],
])('%j of a vehicle changes %j', (message, changed) => {
  const text = typeof message === 'string' ? message : JSON.stringify(message)
  const change = toRealtimeChange('a', parseMessage(text))
  expect(change?.payload ?? null).toEqual(changed)
  if (change) expect(change.meta.vehicleId).toBe('a')
})

const order = [
  {vehicleId: 'b', role: 'admin'},
  {vehicleId: 'c', role: 'viewer', _deleted: true},
  {vehicleId: 'a', role: 'viewer'},
]
const account = ['user/FETCH_ACCOUNT']

test.each<[string, unknown, [string, unknown][], string[]]>([
  [
    'share',
    {role: 'viewer', vehicle: {_id: 'a'}},
    [['ADD_VEHICLE', {role: 'viewer', vehicle: {_id: 'a'}}]],
    account,
  ],
  ['shareUpdate', order[0], [['UPDATE_VEHICLE_ROLE', order[0]]], account],
  ['unshare', {vehicleId: 'a'}, [['REQUEST_REMOVE_VEHICLES', {vehicleIds: ['a']}]], account],
  [
    'vehicleCreated',
    {vehicle: {_id: 'a'}},
    [['ADD_VEHICLE', {role: 'admin', vehicle: {_id: 'a'}}]],
    account,
  ],
  ['vehicleDeleted', {vehicleId: 'a'}, [['REQUEST_REMOVE_VEHICLES', {vehicleIds: ['a']}]], account],
  ['vehiclesOrderingUpdate', {vehicles: order}, [['SORT_VEHICLE_ROLES', ['b', 'c', 'a']]], account],
  ['fetchMessages', undefined, [], ['banners/FETCH_BANNERS']],
  ['refetch', {}, [], []],
  ['constructor', {}, [], []],
  ['unshare', undefined, [], []],
  ['promptToAuthorizeOAuthClients', {imei: '1', vehicleId: 'a', oauthClients: []}, [], []],
  ['share', {role: 'viewer'}, [], []],
  ['vehiclesOrderingUpdate', {vehicles: [null]}, [], []],
])('"%s" of the account', (action, value, changes, requests) => {
  const actions = toAccountActions({action, value})
  const told = ({type, payload}: Action) => [type, payload]
  expect(actions.slice(0, changes.length).map(told)).toEqual(
    changes.map(([name, payload]) => [`vehicles/${name}`, payload]),
  )
  expect(actions.slice(changes.length).map(({type}) => type)).toEqual(requests)
})
