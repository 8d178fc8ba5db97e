import {act, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {DeviceHealth} from '@/state/deviceHealth/actions'
import {rootReducer} from '@/state/rootReducer'

import {DeviceReport} from './DeviceReport'

const imei = '350457790100018'
const location = {address: '12 Maple Rd, Chicago, IL 60601, USA', lat: 41.85, lon: -87.61}
const healthy = {imei, isHealthy: true, rssi: -71, lastCheckIn: '2024-03-13T20:00:05Z', location}

const [address, coordinate, signal] = [
  '12 Maple Rd, Chicago, IL 60601',
  '41.85, -87.61',
  'RSSI -71dBm',
]

const rows = ['Last Health Check', 'Reported Address', 'Reported Coordinate', 'Signal Strength']

const read = async (told: object) => {
  const health = DeviceHealth(told)!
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
  expect(await read(healthy)).toEqual(['March 13, 2024 at 3:00:05 PM', address, coordinate, signal])
})

test.each<[string, object, string[]]>([
  ['no place', {...healthy, location: {...location, lat: 0}}, [address, '--', signal]],
  ['half a place', {...healthy, location: {...location, lon: null}}, [address, '--', signal]],
  ['no signal', {...healthy, rssi: undefined}, [address, coordinate, '--']],
  ['no connection', {...healthy, isHealthy: false}, [address, coordinate, 'Lost connection']],
  ['no report yet', {imei, notFound: true}, ['--', '--', '--']],
])('a device with %s', async (_which, health, shown) => {
  expect((await read(health)).slice(1)).toEqual(shown)
  expect(screen.getByText(imei)).toBeTruthy()
})
