import {FREE_DEVICES} from '../../simulator/seed/devices'
import {signedInApplication} from '../../test/startSignedIn'
import {fetchAlerts} from './alerts/actions'
import {addSnoozedBanner} from './banners/actions'
import {fetchCareEvents} from './careEvents/actions'
import {fetchContacts} from './contacts/actions'
import {fetchCurfews} from './curfews/actions'
import {bulkFetchDeviceHealth} from './deviceHealth/actions'
import {fetchDriveAlertsSettings} from './driveAlerts/actions'
import {fetchGeoZones} from './geoZones/actions'
import {deviceLookup} from './imeiAssociation/actions'
import {fetchIncidentSummary} from './incidentDetection/actions'
import {fetchCompanies} from './insurance/actions'
import {getAddressFromCoordinate} from './reverseGeocode/actions'
import {getAccountReviewStatus} from './reviews/actions'
import {fetchSpeedBands} from './speedBands/actions'
import {fetchDays} from './tripDays/actions'
import {fetchTripLegStats, setTagsFilter} from './tripLegStats/actions'
import {fetchMonths} from './tripMonths/actions'
import {fetchTripAndSummaryAndBandsAndDriveAlerts} from './trips/actions'
import {fetchSharedUsers} from './vehicleSharing/actions'
import {fetchVehicle} from './vehicles/actions'
import {fetchCurrentWeatherAlerts} from './weatherAlerts/actions'
import {fetchWeatherAlertTimeline} from './weatherAlertTimeline/actions'

const application = signedInApplication()

test('a sign-out leaves nothing but what belongs to nobody, and what the phone keeps for its user', async () => {
  const {dispatch, send, signOut, simulator, state, userId, vehicleId} = application()
  const {impacts, weatherTimelines} = simulator.service.data
  const [[eventId], [weatherAlertId]] = [[...impacts.keys()], [...weatherTimelines.keys()]]
  const month = {vehicleId, year: 2024, month: 3, label: 'March 2024'}
  const period = {startDate: '2024-02-13T20:00:00.000Z', endDate: '2024-03-13T20:00:00.000Z'}
  for (const fetch of [
    fetchVehicle({vehicleId}),
    fetchMonths({vehicleId}),
    fetchDays(month),
    fetchTripAndSummaryAndBandsAndDriveAlerts({vehicleId, userId, bands: true}),
    fetchTripLegStats({vehicleId, ...period}),
    fetchSpeedBands({vehicleId}),
    fetchDriveAlertsSettings({userId}),
    fetchGeoZones({vehicleId}),
    fetchCurfews({vehicleId}),
    fetchAlerts({vehicleId}),
    fetchCareEvents({vehicleId}),
    fetchCompanies(),
    fetchSharedUsers(vehicleId),
    fetchContacts(),
    fetchIncidentSummary({eventId: eventId!}),
    fetchCurrentWeatherAlerts({minLat: 60, minLng: -60, maxLat: 20, maxLng: -120}),
    fetchWeatherAlertTimeline({weatherAlertId: weatherAlertId!}),
    bulkFetchDeviceHealth([FREE_DEVICES.free.imei]),
    deviceLookup({searchString: FREE_DEVICES.free.serialNumber}),
    getAddressFromCoordinate({latitude: 41.88, longitude: -87.65, cacheKey: 'card'}),
    getAccountReviewStatus(),
  ]) {
    expect([fetch.type, await send(fetch)]).toEqual([fetch.type, 'success'])
  }
  dispatch(addSnoozedBanner({messageId: 'any'}))
  dispatch(setTagsFilter(Object.keys(state().user.data!.tripLegTags)))
  expect(signOut()).toEqual(['hasLoggedIn', 'insurance', 'rememberedEmail', 'reviews'])
})
