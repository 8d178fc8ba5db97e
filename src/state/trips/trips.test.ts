import {pick} from 'es-toolkit'

import {showAlert} from '@/platform/dialogs/dialogs'

import {signedInApplication} from '../../../test/startSignedIn'
import {getDriveAlertSettings} from '../driveAlerts/selectors'
import {fetchDays} from '../tripDays/actions'
import {isMonthHeader} from '../tripDays/tripRows'
import {fetchMonths} from '../tripMonths/actions'
import type {TripTag} from '../user/account'
import {
  associateTripTag,
  bulkDeleteTrip,
  deleteTrip,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from './actions'
import {selectTripByVehicleIdAndTripId} from './selectors'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

const application = signedInApplication()

function listRows() {
  const {state, vehicleId} = application()
  return state().tripDays.data?.[vehicleId] ?? []
}
const listTrips = () => listRows().flatMap(row => (isMonthHeader(row) ? [] : (row.trips ?? [])))

test('changes of trips that follow each other at once all reach the service', async () => {
  const {send, state, userId, vehicleId} = application()
  await send(fetchMonths({vehicleId}))
  const months = state().tripMonths.data![vehicleId]!
  for (const month of months.slice(0, 2)) await send(fetchDays(month))
  expect(listRows().filter(isMonthHeader)).toEqual(
    months.slice(0, 2).map(month => pick(month, ['id', 'label'])),
  )

  const trip = fetchTripAndSummaryAndBandsAndDriveAlerts({vehicleId, userId, bands: true})
  await send(trip)
  const [latest, second, third] = listTrips()
  const stored = selectTripByVehicleIdAndTripId(state(), {vehicleId, tripId: latest!._id})
  expect(stored).toMatchObject({inProgress: true, summary: {bands: expect.any(Array)}})
  expect(state().speedBands.data).toHaveProperty(vehicleId)
  expect(getDriveAlertSettings(state(), {vehicleId})).toBeDefined()

  const tag = (tripTag: TripTag) =>
    send(associateTripTag({vehicleId, tripId: third!._id, userId, tripTag}))
  const tags = Object.values(state().user.data!.tripLegTags).slice(0, 2)
  await Promise.all([...tags.map(tag), send(deleteTrip({vehicleId, tripId: second!._id}))])
  const shown = listRows()
  await send(fetchDays(months[0]!))
  expect(listTrips().map(({_id}) => _id)).not.toContain(second!._id)
  expect(listTrips().find(({_id}) => _id === third!._id)?.tagIds).toEqual(
    expect.arrayContaining(tags.map(({id}) => id)),
  )
  expect(listRows().length).toBe(shown.length)
})

test('of several trips those that could not be deleted come back, and the user is informed', async () => {
  const {failNext, send, state, vehicleId} = application()
  await send(fetchMonths({vehicleId}))
  await send(fetchDays(state().tripMonths.data![vehicleId]![0]!))
  const [first, second] = listTrips()
  const deletion = bulkDeleteTrip([first!, second!].map(({_id}) => ({vehicleId, tripId: _id})))
  await failNext('DELETE', `*/triplegs/${second!._id}`)
  const shown = () => listTrips().map(({_id}) => _id)
  const sent = send(deletion)
  expect(shown()).not.toContain(second!._id)
  expect(await sent).toBe('error')
  const trips = shown()
  expect(trips).toContain(second!._id)
  expect(trips).not.toContain(first!._id)
  expect(showAlert).toHaveBeenCalledWith('Oops', 'We were unable to successfully delete your trip.')
})
