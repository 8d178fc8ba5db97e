/*
 * Runs the real store against a simulated service and follows one user through notifications,
 * banners, care events, insurance, sharing, devices and more. Most tests send a change, look at
 * what the store shows, then fetch again and expect the same, which proves that the local update
 * agrees with the service. One signed-in application is shared by all tests, so what one changes
 * the next one finds. The sign-out has to stay last, since the others need the session.
 */
import {waitFor} from '@testing-library/dom'
import {omit, pick} from 'es-toolkit'

import {FREE_DEVICES} from '../../simulator/seed/devices'
import {startSignedIn} from '../../test/startSignedIn'
import {
  archiveAlerts,
  bulkFetchAlertsForAlertsScreen,
  deleteAlert,
  deleteAllAlerts,
  fetchAlerts,
  markViewedWithRelatedBanner,
  unarchiveAlerts,
} from './alerts/actions'
import {selectAlert, selectAlertsOfTab} from './alerts/selectors'
import {ALERTS_SCREEN_TAB_SOURCES, type AlertsTab} from './alerts/sources'
import {
  addSnoozedBanner,
  fetchBanners,
  markViewed,
  pruneBannerStates,
  resetBanners,
} from './banners/actions'
import {getPersistedBanners} from './banners/selectors'
import {
  createCareEvent,
  deleteCareEvent,
  fetchCareEventById,
  fetchCareEvents,
  updateCareEvent,
} from './careEvents/actions'
import {addContact, deleteContact, fetchContacts, updateContact} from './contacts/actions'
import {bulkFetchDeviceHealth, fetchDeviceHealth} from './deviceHealth/actions'
import {putDoneStep, putStep} from './deviceProvisioning/actions'
import {deviceLookup} from './imeiAssociation/actions'
import {fetchIncidentSummary} from './incidentDetection/actions'
import {deleteInsurance, fetchCompanies, upsertInsurance} from './insurance/actions'
import {abortPendingRequests} from './requests/actions'
import {getAddressFromCoordinate} from './reverseGeocode/actions'
import {selectAddress} from './reverseGeocode/selectors'
import {getAccountReviewStatus, submitDeclined} from './reviews/actions'
import {fetchTripLegStats, setTagsFilter} from './tripLegStats/actions'
import {deleteTag} from './user/actions'
import {
  cancelInvite,
  fetchSharedUsers,
  removeUserAccess,
  shareVehicle,
  unlinkVehicle,
  updateShareRole,
} from './vehicleSharing/actions'
import {
  getShareVehicleInvitationsListByVehicleId,
  getShareVehicleUsersListByVehicleId,
} from './vehicleSharing/selectors'
import {bulkFetchVehicles, fetchUnviewedMessagesCount, fetchVehicle} from './vehicles/actions'
import {
  getSortedVehicleIdsList,
  getSortedVehiclesList,
  getVehicleByVehicleId,
} from './vehicles/selectors'
import {fetchCurrentWeatherAlerts} from './weatherAlerts/actions'
import {fetchWeatherAlertTimeline} from './weatherAlertTimeline/actions'

/**
 * Both are filled in by beforeAll, so they may be read inside tests and helpers but not while the
 * file is being loaded.
 */
let application: Awaited<ReturnType<typeof startSignedIn>>
let vehicleId: string

const state = () => application.state()
const send: typeof application.send = (...request) => application.send(...request)
/**
 * Looks the vehicle up anew on each call. A vehicle kept in a variable would not show later
 * changes.
 */
const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
/**
 * The simulator's own data, for checking or preparing what the service holds without going through
 * the store.
 */
const server = () => application.simulator.service.data

beforeAll(async () => {
  application = await startSignedIn()
  vehicleId = application.vehicleId
  const ids = getSortedVehicleIdsList(state())
  // Loads every vehicle in the list before the first test, since later tests search the vehicles
  // for a certain role or for a device that is being installed.
  await send(bulkFetchVehicles(ids.map(id => ({vehicleId: id}))))
})
afterAll(() => application.simulator.close())

test('notifications', async () => {
  // Drops isMoved, so that lists compare equal before and after a fetch whatever that mark says.
  const tab = (name: AlertsTab) =>
    selectAlertsOfTab(state(), {vehicleId, tab: name}).map(alert => omit(alert, ['isMoved']))
  const fetchAll = () => send(bulkFetchAlertsForAlertsScreen({vehicleId}))
  await fetchAll()
  expect(tab('drive')).toHaveLength(50)
  const {drive: source, all: sources} = ALERTS_SCREEN_TAB_SOURCES
  // The last alert shown is the oldest one, and its id tells the service where the next page
  // begins.
  const older = {vehicleId, archived: false, source, before: tab('drive').at(-1)!._id}
  const newest = tab('drive')
  await send(fetchAlerts(older))
  expect(tab('drive').length).toBeGreaterThan(50)
  // The older page has to go behind the first 50 without changing or reordering them.
  expect(tab('drive').slice(0, 50)).toEqual(newest)

  // Changes of one kind that follow each other at once all reach the service.
  const [first, second, third, fourth] = newest
  const messageIds = [first!._id, second!._id]
  // Taken before the requests below, because unarchiving removes this alert from where it was
  // found.
  const [pinned] = tab('pinned')
  await Promise.all([
    send(archiveAlerts({vehicleId, messageIds: [first!._id]})),
    send(archiveAlerts({vehicleId, messageIds: [second!._id]})),
    send(unarchiveAlerts({vehicleId, messageIds: [pinned!._id]})),
    send(deleteAlert({vehicleId, messageId: third!._id})),
    send(deleteAlert({vehicleId, messageId: fourth!._id})),
  ])
  // Compares only the first 40 drive alerts. Four of the newest have just been archived or deleted
  // and an older page was added, so where the list ends may differ after a fresh fetch.
  const shown = {drive: tab('drive').slice(0, 40), pinned: tab('pinned')}
  // Other pinned alerts and their order do not matter here, only that both archived ones have
  // arrived.
  expect(shown.pinned.map(({_id}) => _id)).toEqual(expect.arrayContaining(messageIds))
  await fetchAll()
  expect({drive: tab('drive').slice(0, 40), pinned: tab('pinned')}).toEqual(shown)

  const deletion = deleteAllAlerts({vehicleId, sources, alerts: tab('pinned')})
  // Has to be in place before the deletion is sent, as it makes the next matching POST fail.
  await application.failNext('POST', '*/markDeleted')
  // Not awaited yet: the next line looks at the store while the request is still under way and
  // must find the tab already empty.
  const failing = send(deletion)
  expect(tab('pinned')).toEqual([])
  expect(await failing).toBe('error')
  // The failure brings back the same alerts in the same order.
  expect(tab('pinned')).toEqual(shown.pinned)
})

test('a followed notification is marked viewed, whatever the navigation ends', async () => {
  const {_id: id} = selectAlertsOfTab(state(), {vehicleId, tab: 'drive'}).find(
    ({viewed}) => !viewed,
  )!
  const countNew = () => vehicle().unviewedAlertsCountByType!.drive!
  // Fetches the counts first, so that there is a number for "drive" to compare with.
  await send(fetchUnviewedMessagesCount({vehicleId}))
  const before = countNew()
  // Dispatched and not awaited, with the abort right behind it, as when opening the notification
  // moves to another screen. The request has to survive that.
  application.dispatch(markViewedWithRelatedBanner({id, vehicleId}))
  application.dispatch(abortPendingRequests())
  // No promise tells when the request is done, so the falling count serves as the signal.
  await application.until(() => countNew() < before)
  await send(fetchAlerts({vehicleId}))
  // Read after a new fetch, so this is the service's answer and not just the local mark.
  expect(selectAlert(state(), {vehicleId, alertId: id})!.viewed).toBe(true)
  // The banners slice remembers the viewed alert as well, exactly once.
  expect(state().banners.viewedAlerts).toEqual([{id, vehicleId}])
})

test('banners', async () => {
  const {dispatch, control} = application
  for (const title of ['One', 'Two', 'Three']) {
    const message = {title, body: 'Open', href: '/payment-failure'}
    // Creates the banners on the service's side, so the application learns of them only by
    // fetching.
    await control('banner', {user: 'morgan@quorvel.example', message})
  }
  // Prunes after every fetch, so the result reflects both the service's answer and the local
  // states that outlive pruning.
  const fetchShown = async () => {
    await send(fetchBanners({viewed: false}))
    dispatch(pruneBannerStates())
    return Object.keys(state().banners.filtered)
  }
  // One banner is snoozed and the other two are followed. The check for two times true below
  // relies on exactly three being shown.
  const [snoozed, ...followed] = await fetchShown()
  dispatch(addSnoozedBanner({messageId: snoozed!}))
  // One action per banner, sent back to back and followed by an abort: neither may replace the
  // other or be dropped.
  for (const id of followed) dispatch(markViewed({messageIds: [id]}))
  dispatch(abortPendingRequests())
  await waitFor(() => {
    // Asks the service itself, since the store could show the banners as viewed although nothing
    // had arrived.
    expect(followed.map(id => server().messages.get(id)!.viewed)).toEqual([true, true])
  })
  // Nothing is left for two reasons: the followed banners are viewed on the service, and the
  // snoozed one is hidden locally.
  expect(await fetchShown()).toEqual([])
  // The snoozed id must survive pruning, otherwise the banner would come back after a restart.
  expect(getPersistedBanners(state())).toEqual([snoozed])
  dispatch(resetBanners())
})

test('care events', async () => {
  // The slice holds events of several vehicles by id, so they are narrowed to this vehicle.
  const events = () =>
    Object.values(state().careEvents.data!).filter(event => event.vehicleId === vehicleId)
  const find = (name: string) => events().find(({displayName}) => displayName === name)!
  await send(fetchCareEvents({vehicleId}))
  // The state to which the deletion at the end has to lead back.
  const before = events()

  const due = '2024-09-01T12:00:00.000Z'
  const values = {
    displayName: 'Wiper blades',
    serviceCenter: '',
    status: 'pending' as const,
    dueMiles: 90_000,
    notifyMiles: 89_000,
    dueDate: due,
    notifyDate: due,
    notes: 'Both',
  }
  await send(createCareEvent({vehicleId, values}))
  const created = find('Wiper blades')
  // The store shows the created event without a new fetch, marked as entered by hand.
  expect(created).toMatchObject({...values, origin: 'manual'})

  const event = {vehicleId, careEventId: created._id}
  const done = {status: 'completed' as const, pricePaid: 45.5, notes: ''}
  await send(updateCareEvent({...event, values: done}))
  const changed = find('Wiper blades')
  expect(changed).toMatchObject({status: 'completed', pricePaid: 45.5})
  // Notes sent as an empty string remove the property; they are not kept as an empty text.
  expect(changed).not.toHaveProperty('notes')
  // Fetching the single event must give the very object that the local update produced, so both
  // agree on the removed notes too.
  await send(fetchCareEventById(event))
  expect(find('Wiper blades')).toEqual(changed)

  await send(deleteCareEvent(event))
  // Taken before the fetch, so the comparison below covers the local deletion and the service's
  // list at once.
  const shown = events()
  await send(fetchCareEvents({vehicleId}))
  expect([shown, events()]).toEqual([before, before])
})

test('insurance', async () => {
  await send(fetchCompanies())
  const company = state().insurance.data![0]!.name
  const reminder = {
    name: 'insurance',
    active: true,
    lead_value: 1,
    lead_period: 'week' as const,
    set_at: '2024-03-01T12:00:00.000Z',
    event_at: '2025-03-01T12:00:00.000Z',
  }
  // The reminder goes out with names such as lead_period, while the card in the store says
  // leadPeriod. Matching the card therefore also checks the conversion.
  const insurance = {company, start: reminder.set_at, expiration: reminder.event_at, reminder}
  // A second edit right after the first must start from the new card.
  const card = {company, reminder: {leadPeriod: 'week'}}
  await send(upsertInsurance({vehicleId, insurance}))
  expect(vehicle().insurance).toMatchObject(card)
  await send(fetchVehicle({vehicleId}))
  expect(vehicle().insurance).toMatchObject(card)
  await send(deleteInsurance(vehicleId))
  // A deleted insurance leaves an empty object, both at once and after the fetch.
  expect(vehicle().insurance).toEqual({})
  await send(fetchVehicle({vehicleId}))
  expect(vehicle().insurance).toEqual({})
})

test('sharing', async () => {
  const people = () => getShareVehicleUsersListByVehicleId(state(), {vehicleId})
  const invitations = () => getShareVehicleInvitationsListByVehicleId(state(), {vehicleId})
  const share = (email: string) =>
    shareVehicle({
      vehicleId,
      email,
      vehicleName: vehicle().displayName,
      role: 'viewer',
      shouldCloneAlertSettings: false,
    })
  await send(fetchSharedUsers(vehicleId))
  // Both lists are compared with this after the access and the invitation are taken back.
  const before = [people(), invitations()]

  const [sam, newcomer] = ['sam@quorvel.example', 'newcomer@quorvel.example'] as const
  // The two requests run side by side. Sam already has an account and appears among the users; the
  // newcomer has none and appears among the invitations.
  await Promise.all([sam, newcomer].map(email => send(share(email))))
  const user = people().find(({email}) => email === sam)!
  const invitation = invitations().find(({invitationEmailTo}) => invitationEmailTo === newcomer)!
  await send(updateShareRole(vehicleId, user._id, 'admin'))
  // Keeps only id and role, taken from the local update. The fetched list must then have the same
  // people in the same order with the same roles.
  const shown = people().map(({_id, role}) => ({_id, role}))
  await send(fetchSharedUsers(vehicleId))
  expect(people()).toMatchObject(shown)
  expect(invitations()).toContainEqual(invitation)

  await send(removeUserAccess(vehicleId, user._id))
  await send(cancelInvite(vehicleId, invitation._id))
  // Checked before and after the fetch, so neither removal depends on reloading the lists.
  expect([people(), invitations()]).toEqual(before)
  await send(fetchSharedUsers(vehicleId))
  expect([people(), invitations()]).toEqual(before)

  // Picks a vehicle on which the user is only a viewer, so the vehicle used by the other tests
  // stays linked.
  const shared = getSortedVehicleIdsList(state()).find(
    id => state().vehicleRoles.data![id]!.role === 'viewer',
  )!
  await send(unlinkVehicle(shared, application.userId))
  expect(getSortedVehicleIdsList(state())).not.toContain(shared)
  // The role has to go together with the vehicle, or an entry for an unknown vehicle would remain.
  expect(state().vehicleRoles.data).not.toHaveProperty(shared)
})

test('devices', async () => {
  const imei = vehicle().imei!
  const {free} = FREE_DEVICES
  await send(bulkFetchDeviceHealth([imei, free.imei]))
  const health = state().deviceHealth.data!
  // A device without health data gets an entry that says notFound; it does not make the whole
  // request fail.
  expect(health).toMatchObject({[imei]: {isHealthy: true}, [free.imei]: {notFound: true}})
  await send(fetchDeviceHealth({imei: free.imei}))
  // Fetching one device must produce the same entry as the bulk request and leave the other
  // device's entry in place.
  expect(state().deviceHealth.data).toEqual(health)

  const lookup = (searchString: string) => send(deviceLookup({searchString}))
  // The lookups run one after the other, as each is awaited within the list: a known serial number
  // first, then an unknown one.
  expect([await lookup(free.serialNumber), await lookup('QV00000000')]).toEqual([
    'success',
    'error',
  ])

  const installing = getSortedVehiclesList(state()).find(
    ({deviceIsProvisioning}) => deviceIsProvisioning,
  )!
  // Reads the vehicle again on each call, because "installing" is a snapshot from before the
  // steps.
  const step = () => getVehicleByVehicleId(state(), {vehicleId: installing.id})!
  const provisioning = {
    vehicleId: installing.id,
    deviceProvisioningId: installing.deviceProvisioning!._id,
  }
  await send(putStep({...provisioning, step: 'DRIVE'}))
  expect(step().deviceProvisioning!.step).toBe('DRIVE')
  await send(putDoneStep(provisioning))
  expect(step().deviceIsProvisioning).toBe(false)
  const shown = step()
  await send(fetchVehicle({vehicleId: installing.id}))
  // Compares just the two fields that the steps change with what the service now reports.
  expect(step()).toMatchObject(pick(shown, ['deviceIsProvisioning', 'deviceProvisioning']))
})

test('statistics', async () => {
  const startDate = '2024-02-13T20:00:00.000Z'
  // Without tags the statistics cover all trips in the period.
  const fetch = (tags?: readonly string[]) =>
    fetchTripLegStats({vehicleId, startDate, endDate: '2024-03-13T20:00:00.000Z', tags})
  await send(fetch())
  // Count is taken out now, because the filtered request below replaces the data.
  const {count, totalDistance} = state().tripLegStats.data!
  expect(totalDistance).toBeGreaterThan(0)

  const [tag, other] = Object.keys(state().user.data!.tripLegTags)
  application.dispatch(setTagsFilter([tag!, other!]))
  // The filter in the store is handed over explicitly; setting it alone is not what this request
  // relies on.
  await send(fetch(state().tripLegStats.filters.tags))
  expect(state().tripLegStats.data!.count).toBeLessThan(count!)
  await send(deleteTag({id: tag!}))
  // Deleting a tag also takes it out of the filter, and the other tag stays chosen.
  expect(state().tripLegStats.filters.tags).toEqual([other])
})

test('impacts, contacts and addresses', async () => {
  const [impact] = server().impacts.values()
  const {_id: eventId} = impact!
  await send(fetchIncidentSummary({eventId}))
  // Summaries are kept by vehicle and then by event, and the simulator's first impact has to
  // belong to the test's vehicle.
  expect(state().incidentDetection.data![vehicleId]).toEqual({[eventId]: impact})

  const contacts = () => state().contacts.data!
  await send(fetchContacts())
  const before = contacts()
  const robin = {name: 'Robin', phoneNumber: '+13125550199'}
  await send(addContact(robin))
  await send(fetchContacts())
  // The service assigns the id, so the contact is looked up by name after a fetch.
  const {_id: id} = contacts().find(({name}) => name === 'Robin')!
  const {userId} = application
  await send(updateContact(id, {...robin, name: 'Robin Lee', userId, isSelf: false}))
  await send(fetchContacts())
  expect(contacts().find(({_id}) => _id === id)!.name).toBe('Robin Lee')
  await send(deleteContact(id))
  // No fetch in between: the deletion itself has to remove the contact from the store.
  expect(contacts()).toEqual(before)

  const place = {...vehicle().coordinate!, cacheKey: 'card'}
  await send(getAddressFromCoordinate(place))
  expect(selectAddress(state(), place)).toMatch(/, USA$/)
  // The same cacheKey with another latitude finds nothing, so an address is not shown for a place
  // it was not fetched for.
  expect(selectAddress(state(), {...place, latitude: 0})).toBeUndefined()
})

test('weather alerts and their timeline', async () => {
  const bounds = {minLat: 60, minLng: -60, maxLat: 20, maxLng: -120}
  await send(fetchCurrentWeatherAlerts(bounds))
  // Needs an alert that concerns the user; one without userAlertDetails is passed over.
  const {_id: weatherAlertId} = state().weatherAlerts.data!.find(
    ({userAlertDetails}) => userAlertDetails,
  )!
  await send(fetchWeatherAlertTimeline({weatherAlertId}))
  const [snapshot] = state().weatherAlertTimeline.data!.snapshots
  // Both fields of a snapshot have to name the same moment, down to the millisecond.
  expect(new Date(snapshot!.timestampMs).toISOString()).toBe(snapshot!.timestamp)
})

test('the review prompt', async () => {
  const fetch = () => send(getAccountReviewStatus())
  // Set directly on the service, since no request of the application makes a user eligible here.
  server().users.get(application.userId)!.review = 'eligible'
  await fetch()
  expect(state().reviews.data).toEqual({state: 'eligible'})
  await send(submitDeclined())
  await fetch()
  expect(state().reviews.data).toEqual({state: 'ineligible'})
})

test('a sign-out leaves nothing but the offered companies, and whether to ask for a review', async () => {
  // The insurance and reviews slices were filled by earlier tests. The names are compared in
  // order, so the list has to match exactly.
  expect(application.signOut()).toEqual(['hasLoggedIn', 'insurance', 'rememberedEmail', 'reviews'])
})
