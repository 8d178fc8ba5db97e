import {
  getAndRequestUserLocationPermission,
  getDeviceCoordinates,
} from '@/platform/location/locationServices'

import {findStart} from './findStart'

jest.mock('@/platform/location/locationServices', () => ({
  getAndRequestUserLocationPermission: jest.fn(),
  getDeviceCoordinates: jest.fn(),
}))

const vehicle = {latitude: 41, longitude: -87}
const phone = {latitude: 42, longitude: -88, accuracy: 5}
const near = {radius: 402.336, zoom: 15.825}
const usa = {at: [39.828175, -98.5795], radius: 1_200_000, zoom: 4}

afterEach(() => jest.useRealTimers())

test.each([
  [
    'around a vehicle, without a question',
    vehicle,
    false,
    async () => phone,
    {at: [41, -87], ...near},
  ],
  ['around the phone', undefined, true, async () => phone, {at: [42, -88], ...near}],
  ['with the country if the user refuses', undefined, false, async () => phone, usa],
  [
    'with the country if the phone does not know',
    undefined,
    true,
    () => Promise.reject(new Error()),
    usa,
  ],
  [
    'with the country if the phone does not answer',
    undefined,
    true,
    () => new Promise<never>(() => {}),
    usa,
  ],
])('a zone begins %s', async (_, coordinate, isAllowed, readPosition, {at, radius, zoom}) => {
  jest.useFakeTimers()
  const ask = jest.mocked(getAndRequestUserLocationPermission).mockClear()
  ask.mockResolvedValue(isAllowed)
  jest.mocked(getDeviceCoordinates).mockImplementation(readPosition)
  const starting = findStart(coordinate)
  await jest.advanceTimersByTimeAsync(10_000)
  const {shape, zoom: startZoom} = await starting
  expect([shape.loc.coordinates, shape.radius, startZoom]).toEqual([at, radius, zoom])
  expect(ask).toHaveBeenCalledTimes(coordinate ? 0 : 1)
})
