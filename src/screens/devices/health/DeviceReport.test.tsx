import {act, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import type {DeviceHealth} from '@/state/deviceHealth/actions'
import {rootReducer} from '@/state/rootReducer'

import {DeviceReport} from './DeviceReport'

const imei = '350457790100018'
const location = {address: '12 Maple Rd, Chicago, IL 60601, USA', lat: 41.85, lon: -87.61}
const healthy = {imei, isHealthy: true, rssi: -71, lastCheckIn: '2024-03-13T20:00:05Z', location}

const rows = ['Last Health Check', 'Reported Address', 'Reported Coordinate', 'Signal Strength']

const read = async (health: DeviceHealth) => {
  render(
    <Provider store={createStore(rootReducer)}>
      <DeviceReport vehicleId="V1" imei={imei} health={health} utcOffset="-0500" />
    </Provider>,
  )
  // Waits for the list of map applications.
  await act(async () => {})
  return rows.map(row => screen.getByText(row).parentElement!.textContent!.replace(row, ''))
}

test('a healthy device shows the time and place of its last report, in the time zone of its vehicle', async () => {
  expect(await read(healthy)).toEqual([
    'March 13, 2024 at 3:00:05 PM',
    '12 Maple Rd, Chicago, IL 60601',
    '41.85, -87.61',
    'RSSI -71dBm',
  ])
})

test.each<[string, DeviceHealth, string, string]>([
  ['one without a place', {...healthy, location: {...location, lat: 0}}, '--', 'RSSI -71dBm'],
  ['one without a signal', {...healthy, rssi: undefined}, '41.85, -87.61', '--'],
  ['a lost one', {...healthy, isHealthy: false}, '41.85, -87.61', 'Lost connection'],
  ['a new one', {imei, notFound: true}, '--', '--'],
])('%s', async (_which, health, coordinate, signal) => {
  expect((await read(health)).slice(2)).toEqual([coordinate, signal])
  expect(screen.getByText(imei)).toBeTruthy()
})
