import {Logger} from '@/platform/logger/Logger'

import {parseRoute} from './parseRoute'

test.each([
  ['/', '/', {}],
  ['/?intercom=1', '/', {intercom: '1'}],
  ['/password-new?token=T', '/password-new', {token: 'T'}],
  ['/V1/', '/:vehicleId/', {vehicleId: 'V1'}],
  ['/V1/care', '/:vehicleId/care', {vehicleId: 'V1'}],
  ['/V1/care/E7', '/:vehicleId/care/:careEventId', {vehicleId: 'V1', careEventId: 'E7'}],
  ['/V1/vehicle/details', '/:vehicleId/vehicle/details', {vehicleId: 'V1'}],
  [
    '/V1/drive/trip-details?time=S&routeOption=speedLimits',
    '/:vehicleId/drive/trip-details',
    {vehicleId: 'V1', time: 'S', routeOption: 'speedLimits'},
  ],
  ['/weather-snapshot/W3', '/weather-snapshot/:weatherAlertId', {weatherAlertId: 'W3'}],
  // A query parameter wins over one in the path.
  ['/V1/care?vehicleId=V2', '/:vehicleId/care', {vehicleId: 'V2'}],
  // The host of an address is ignored.
  [
    'https://quorvel.example:81/V1/battery?a=b%20c#top',
    '/:vehicleId/battery',
    {vehicleId: 'V1', a: 'b c'},
  ],
  ['quorvel:///V1/home', '/:vehicleId/home', {vehicleId: 'V1'}],
  ['https://quorvel.example', '/', {}],
  ['/100%/battery', '/:vehicleId/battery', {vehicleId: '100%'}],
])('%s opens %s', (href, pattern, props) => {
  expect(parseRoute(href)).toMatchObject({pattern, props})
})

test('keeps the parts of the href', () => {
  expect(parseRoute('https://quorvel.example/V1/care?vehicleId=V2')).toEqual({
    pattern: '/:vehicleId/care',
    props: {vehicleId: 'V2'},
    path: '/V1/care?vehicleId=V2',
    pathname: '/V1/care',
    search: '?vehicleId=V2',
    query: 'vehicleId=V2',
    queryParams: {vehicleId: 'V2'},
  })
})

test('reports an href that names nothing, without its query', () => {
  const report = jest.spyOn(Logger, 'error').mockReturnValue()
  expect(parseRoute('https://quorvel.example/a/b/c/d?token=secret')).toBeUndefined()
  expect(report.mock.calls).toEqual([[new Error("Attempt to parse '/a/b/c/d', no match found.")]])
})
