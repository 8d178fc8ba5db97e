/*
 * Checks that a change takes effect exactly once in the simulated service when its answer is lost,
 * replaced or unusually bare, or when the request arrives twice, and that nothing of a session
 * reaches the next. One application and one simulator serve all tests, so each test first resets
 * the service and mostly loads its data through `begin`. The functions in `changes` build their
 * actions from that loaded state and must therefore be called after it. Success is mostly judged
 * by comparing all data of the service with what an undisturbed run leaves.
 */
import {generateKeyPairSync} from 'node:crypto'
import {waitFor} from '@testing-library/dom'
import axios from 'axios'
import {isEmptyObject} from 'es-toolkit'

import {FREE_DEVICES, VINS} from '../../simulator/seed/devices'
import {personId} from '../../simulator/seed/people'
import type {JournalEntry} from '../../simulator/service/journal'
import {leaveApplication} from '../../test/startApplication'
import {startSignedIn} from '../../test/startSignedIn'
import {
  archiveAlerts,
  bulkFetchAlertsForAlertsScreen,
  deleteAlert,
  deleteAlerts,
  deleteAllAlerts,
  unarchiveAlert,
  unarchiveAlerts,
} from './alerts/actions'
import {selectAlertsOfTab} from './alerts/selectors'
import {ALERTS_SCREEN_TAB_SOURCES} from './alerts/sources'
import {authenticateViaLocalUserLogin, logout} from './authentication/actions'
import {userAuthorization} from './authorization/actions'
import {getAuthorizedUserId, selectAuthorizationToken} from './authorization/selectors'
import {createPublicKey, deletePublicKey} from './biometricAuthentication/actions'
import {
  createCareEvent,
  deleteCareEvent,
  fetchCareEvents,
  updateCareEvent,
} from './careEvents/actions'
import {addContact, deleteContact, fetchContacts, updateContact} from './contacts/actions'
import {createCurfew, curfewActions, deleteCurfew, fetchCurfews} from './curfews/actions'
import {putStep} from './deviceProvisioning/actions'
import {
  bulkChangeDriveAlerts,
  bulkUpdateWeatherAlerts,
  changeDriveAlerts,
  fetchDriveAlertsSettings,
} from './driveAlerts/actions'
import {replaceFields} from './driveAlerts/settings'
import {type Circle, newCurfew, newGeoZone} from './fences/fence'
import {requestPasswordReset, resetPassword} from './forgotPassword/actions'
import {fetchGeoZones, geoZoneActions, switchGeoZone} from './geoZones/actions'
import {deleteInsurance, upsertInsurance} from './insurance/actions'
import type {Action, RequestAction} from './requests/actions'
import {onOutcome} from './requests/outcomes'
import {submitFeedback} from './reviews/actions'
import {fetchSpeedBands, saveSpeedBands} from './speedBands/actions'
import {fetchDays} from './tripDays/actions'
import {isMonthHeader} from './tripDays/tripRows'
import {
  associateTripTag,
  bulkAssociateTripTag,
  bulkDeleteTrip,
  bulkDissociateTripTag,
  deleteTrip,
  dissociateTripTag,
} from './trips/actions'
import {
  changePassword,
  changePreferredUnits,
  createAccount,
  createTag,
  deleteAccount,
  deleteTag,
  fetchAccount,
  updatePhoneNumber,
  updateTag,
} from './user/actions'
import {
  cancelInvite,
  fetchSharedUsers,
  removeUserAccess,
  shareVehicle,
  updateShareRole,
} from './vehicleSharing/actions'
import {
  associateImei,
  bulkFetchVehicles,
  createVehicle,
  deleteRenewal,
  deleteVehicle,
  patchVehicle,
  putVehicleOdometer,
  updateVehicleAvatar,
  updateVehicleImage,
  updateVehiclesOrder,
  upsertRenewal,
} from './vehicles/actions'
import {getSortedVehicleIdsList, getSortedVehiclesList} from './vehicles/selectors'

type Journal = readonly JournalEntry[]

let application: Awaited<ReturnType<typeof startSignedIn>>
let vehicleId: string
beforeAll(async () => {
  // jsdom reports every broken connection.
  jest.spyOn(console, 'error').mockImplementation()
  application = await startSignedIn()
  vehicleId = application.vehicleId
})
afterAll(() => application.simulator.close())

/**
 * A function, because the state is replaced with each action and a kept copy would be stale.
 */
const state = () => application.state()
const send = (action: Action) => application.send(action)

/** Resets the service, and loads its data into the application. */
async function begin() {
  await application.control('reset', {})
  // The shares come before the fetches, so that `fetchSharedUsers` below finds them and
  // `sharedUser` and `invitation` can read them from the state.
  for (const email of ['noor@quorvel.example', 'guest@quorvel.example']) {
    expect(await send(share(email))).toBe('success')
  }
  // The whole list is built before the first fetch is sent, so its ids and its token come from the
  // state as it is now. The fetches then run one after another.
  for (const fetch of [
    userAuthorization(selectAuthorizationToken(state())!),
    fetchAccount(),
    bulkFetchVehicles(
      [...application.simulator.service.data.vehicles.keys()].map(id => ({vehicleId: id})),
    ),
    bulkFetchAlertsForAlertsScreen({vehicleId}),
    fetchCareEvents({vehicleId}),
    fetchContacts(),
    fetchCurfews({vehicleId}),
    fetchDays({vehicleId, year: 2024, month: 3, label: 'March 2024'}),
    fetchDriveAlertsSettings({userId: application.userId}),
    fetchGeoZones({vehicleId}),
    fetchSharedUsers(vehicleId),
    fetchSpeedBands({vehicleId}),
  ]) {
    // A failure to load ends the test here, instead of showing up later as a missing record.
    expect(await send(fetch)).toBe('success')
  }
}

/** Fields that differ each time the same action is done. */
const EACH_ITS_OWN = ['createdDate', 'passwordHash', 'session', 'userPhoto']

/** All data of the service. */
const readService = () =>
  JSON.stringify(application.simulator.service.data, (name, value) => {
    // `JSON.stringify` leaves out a property whose replacement is undefined, so these fields take
    // no part in the comparison.
    if (EACH_ITS_OWN.includes(name)) return undefined
    // A Map would be written as `{}`, and differences between its entries would go unnoticed.
    return value instanceof Map ? Object.fromEntries(value) : value
  })

/**
 * Asks the simulator directly, past the application, for the calls it has received.
 */
const readJournal = async () =>
  (await axios.get<Journal>(`${application.simulator.address}/sim/journal`)).data

/**
 * Generated once for the file, so that the undisturbed and the disturbed run register the same key
 * and can be compared.
 */
const publicKey = generateKeyPairSync('rsa', {modulusLength: 2048})
  .publicKey.export({type: 'spki', format: 'der'})
  .toString('base64')
/**
 * A function, since `vehicleId` and `application` are only set in `beforeAll`, after this line has
 * run. The same holds for the helpers below that read the state.
 */
const owner = () => ({vehicleId, createdBy: application.userId})
const shape: Circle = {
  type: 'CIRCLE',
  radius: 402.336,
  loc: {type: 'POINT', coordinates: [41.87811, -87.6298]},
}
/**
 * A fixed moment, so that both runs of a change write the same dates.
 */
const at = '2030-01-01T12:00:00.000Z'
const serviceDue = () => ({
  ...{displayName: 'Tyres', serviceCenter: 'Midas', vehicleId, status: 'pending' as const},
  ...{dueMiles: 0, notifyMiles: 0, dueDate: at, notifyDate: at},
})
const careEvent = () => ({vehicleId, careEventId: Object.keys(state().careEvents.data!)[0]!})
const person = {name: 'Ann', phoneNumber: '+1 312 555 0142'}
/**
 * The contact that stands for the user is passed over.
 */
const contactId = () => state().contacts.data!.find(({isSelf}) => !isSelf)!._id
const zone = () => Object.values(state().geoZones.data![vehicleId]!)[0]!
const curfew = () => Object.values(state().curfews.data![vehicleId]!)[0]!
const rules = () => Object.values(state().driveAlerts.data!)
const impactsOff = replaceFields('incidentDetection', {enabled: false})
const alerts = () => selectAlertsOfTab(state(), {vehicleId, tab: 'drive'})
/**
 * Two at most, which is enough to make a change of several alerts at once.
 */
const messageIds = () =>
  alerts()
    .slice(0, 2)
    .map(({_id}) => _id)
const pinned = () => selectAlertsOfTab(state(), {vehicleId, tab: 'pinned'}).map(({_id}) => _id)
/**
 * Rows that are month headers, or have no trips, add nothing. What remains is one flat list, of
 * which the first two trips are taken.
 */
const trips = () =>
  state()
    .tripDays.data![vehicleId]!.flatMap(row => (isMonthHeader(row) ? [] : (row.trips ?? [])))
    .slice(0, 2)
    .map(({_id: tripId}) => ({vehicleId, tripId}))
const tripTag = () => Object.values(state().user.data!.tripLegTags)[0]!
const toTag = () => trips().map(trip => ({...trip, tripTag: tripTag(), userId: application.userId}))
const reminder = {active: false, lead_value: 1, lead_period: 'week' as const}
const renewal = {name: 'Plates', set_at: at, event_at: at, ...reminder}
const sharedUser = () => Object.keys(state().vehicleSharing.data![vehicleId]!.users)[0]!
const invitation = () =>
  Object.keys(state().vehicleSharing.data![vehicleId]!.pendingInvitations)[0]!
const installing = () =>
  getSortedVehiclesList(state()).find(({deviceIsProvisioning}) => deviceIsProvisioning)!
const renewed = () => getSortedVehiclesList(state()).find(({renewals}) => !isEmptyObject(renewals))!
const share = (email: string) =>
  shareVehicle({vehicleId, email, role: 'viewer', vehicleName: '', shouldCloneAlertSettings: false})

/**
 * The keys become test names. The values are functions because the tests are registered before
 * anything is loaded, while building an action needs ids from the state.
 */
const changes: Record<string, () => Action> = {
  'archive alerts': () => archiveAlerts({vehicleId, messageIds: messageIds()}),
  'unarchive an alert': () => unarchiveAlert({vehicleId, messageId: pinned()[0]!}),
  'unarchive alerts': () => unarchiveAlerts({vehicleId, messageIds: pinned()}),
  'delete an alert': () => deleteAlert({vehicleId, messageId: messageIds()[0]!}),
  'delete alerts': () => deleteAlerts({vehicleId, messageIds: messageIds()}),
  'delete all alerts': () =>
    deleteAllAlerts({
      vehicleId,
      archived: false,
      sources: ALERTS_SCREEN_TAB_SOURCES.drive,
      alerts: alerts(),
    }),
  'new care event': () => createCareEvent({vehicleId, values: serviceDue()}),
  'care event': () => updateCareEvent({...careEvent(), values: {notes: 'Ask for Jo'}}),
  'delete care event': () => deleteCareEvent(careEvent()),
  'new contact': () => addContact(person),
  contact: () => updateContact(contactId(), {userId: application.userId, ...person}),
  'delete contact': () => deleteContact(contactId()),
  'new curfew': () => createCurfew(vehicleId, {...newCurfew(owner()), name: 'Night'}),
  curfew: () => curfewActions.switchActive(curfew(), !curfew().isActive),
  'delete curfew': () => deleteCurfew(curfew()._id, vehicleId),
  'new geo-zone': () => geoZoneActions.create(vehicleId, {...newGeoZone(owner()), shape}),
  'geo-zone': () => switchGeoZone(zone(), !zone().isActive),
  'delete geo-zone': () => geoZoneActions.remove(zone()._id, vehicleId),
  'installation step': () =>
    putStep({
      vehicleId: installing().id,
      deviceProvisioningId: installing().deviceProvisioning!._id,
      step: 'DRIVE',
    }),
  'notification rule': () => changeDriveAlerts(rules()[0]!, impactsOff),
  'notification rules': () =>
    bulkChangeDriveAlerts(rules().map(settings => ({settings, instructions: impactsOff}))),
  'weather rules': () =>
    bulkUpdateWeatherAlerts({vehicleIds: [vehicleId], update: {enabled: false}}),
  insurance: () =>
    upsertInsurance({
      vehicleId,
      insurance: {
        company: 'Acme',
        start: at,
        expiration: at,
        reminder: {...renewal, name: 'insurance'},
      },
    }),
  'delete insurance': () => deleteInsurance(vehicleId),
  'speed bands': () =>
    saveSpeedBands({
      ...state().speedBands.data![vehicleId]!,
      ...owner(),
      bands: [{speed: 35, color: '#00ff00'}],
    }),
  'delete trip': () => deleteTrip(trips()[0]!),
  'delete trips': () => bulkDeleteTrip(trips()),
  'tag trip': () => associateTripTag(toTag()[0]!),
  'tag trips': () => bulkAssociateTripTag(toTag()),
  'untag trip': () => dissociateTripTag(toTag()[0]!),
  'untag trips': () => bulkDissociateTripTag(toTag()),
  'phone number': () => updatePhoneNumber({phoneNumber: '+13125550199'}),
  units: () => changePreferredUnits({preferredUnits: 'metric'}),
  'new tag': () => createTag({name: 'Holidays', color: '#663ab7'}),
  tag: () => updateTag({id: tripTag().id, name: 'Renamed'}),
  'delete tag': () => deleteTag(tripTag()),
  'biometric key': () => createPublicKey({publicKey, email: 'morgan@quorvel.example'}),
  'delete biometric key': deletePublicKey,
  share: () => share('frida@quorvel.example'),
  invite: () => share('new@quorvel.example'),
  'role of a user': () => updateShareRole(vehicleId, sharedUser(), 'admin'),
  'remove access': () => removeUserAccess(vehicleId, sharedUser()),
  'cancel invitation': () => cancelInvite(vehicleId, invitation()),
  'new vehicle': () =>
    createVehicle({vin: VINS.decodable, model: {make: 'Honda', name: 'Accord', year: 2021}}),
  'vehicle details': () =>
    patchVehicle({vehicleId, instructions: [{op: 'add', path: '/nickName', value: 'Comet'}]}),
  'delete vehicle': () => deleteVehicle(vehicleId),
  'order of vehicles': () => updateVehiclesOrder(getSortedVehicleIdsList(state()).toReversed()),
  device: () =>
    associateImei({
      vehicleId,
      imei: FREE_DEVICES.free.imei,
      imeiEntryMethod: 'keyedIn',
      partialImeiMatch: false,
    }),
  renewal: () => upsertRenewal({vehicleId, renewalId: 'ab12', renewal, reminder}),
  'delete renewal': () =>
    deleteRenewal({vehicleId: renewed().id, renewalId: Object.keys(renewed().renewals)[0]!}),
  photo: () => updateVehicleImage({vehicleId, image: 'data:image/jpg;base64,AAAA'}),
  emblem: () =>
    updateVehicleAvatar({
      vehicleId,
      templateUrl: '/avatars/1',
      foregroundColor: '#ffffff',
      backgroundColor: '#000000',
    }),
  odometer: () => putVehicleOdometer({vehicleId, value: 12_345}),
  password: () => changePassword({currentPassword: 'drive-safely', newPassword: 'drive-slowly'}),
  feedback: () => submitFeedback('Fine'),
  'delete account': deleteAccount,
}

/**
 * The 503 stands for a change that the service never made, while a lost answer leaves the
 * application unsure whether it was made.
 */
const faults = {
  'the answer is lost': {lost: true},
  'a gateway answers in place of the service': {status: 503},
}

// Only the name is printed by `%s`.
describe.each(Object.entries(changes))('%s', (_, change) => {
  let wanted: string
  // Makes the change once without any fault. The data it leaves is the measure for both kinds of
  // test below.
  beforeAll(async () => {
    await begin()
    expect(await send(change())).toBe('success')
    wanted = readService()
  })

  test.each(Object.entries(faults))('once, when %s', async (name, fault) => {
    await begin()
    // Built after `begin`, because it takes its ids from the state loaded there.
    const action = change()
    const {method, url} = (action as RequestAction).payload!.request
    // The rule is given a path without its query, so `/a?b=1` becomes `/a`. With `times: 1` the
    // fault hits the first attempt only, and whatever the application sends afterwards gets
    // through.
    await application.control('rule', {method, path: url.split('?')[0], ...fault, times: 1})
    const outcome = await send(action)
    // A change that was not made and must not be sent twice is reported as refused, and the user presses again.
    if (outcome === 'error' && name !== 'the answer is lost') {
      // Built anew from the state after the failure, as a second press would do. `repeats` ties it
      // to the first attempt.
      const pressed = change()
      expect(await send({...pressed, meta: {...pressed.meta, repeats: action}})).toBe('success')
    } else expect(outcome).toBe('success')
    // Fails if the change is missing as well as if it was made twice: a second Ann among the
    // contacts, for example, would make the texts differ.
    expect(readService()).toBe(wanted)
  })

  test('once, when the service says no more than that it is done', async () => {
    await begin()
    const action = change()
    // Switched on only once the state is loaded and the action is built.
    await application.control('other-forms', {areUsed: true})
    expect(await send(action)).toBe('success')
    expect(readService()).toBe(wanted)
  })
})

test('a month of trips that is fetched while others are read back stays', async () => {
  await begin()
  // Read anew at the end, after both fetches have changed the state.
  const months = () => state().tripDays.fetchedMonthIds[vehicleId]
  // Holds back one read of trips by 100 ms, so that the read after the failed deletion is still
  // under way when February is asked for.
  await application.control('rule', {method: 'GET', path: '*/aggregated/*', delay: 100, times: 1})
  // Two failures, so that one further attempt does not rescue the deletion and it ends as an
  // error.
  await application.control('rule', {path: '*/triplegs/*', status: 503, times: 2})
  expect(await send(deleteTrip(trips()[0]!))).toBe('error')
  await send(fetchDays({vehicleId, year: 2024, month: 2, label: 'February 2024'}))
  // The read that was held back may end after February's. Looking earlier could miss that it drops
  // a month.
  await application.until(({tripDays}) => tripDays.loading.length === 0)
  // March was loaded by `begin` and February just now. Both must remain, in the order in which
  // they were fetched.
  expect(months()).toEqual(['202403', '202402'])
})

const HELD = {delay: 60_000}

/** Sends a request as browsers do when its connection breaks: the service gets it twice, and only its second answer
 * arrives. */
async function sendTwice(action: Action) {
  const {url, method, data} = (action as RequestAction).payload!.request
  // The path is compared with the whole address of the request, so this only suits requests
  // without a query.
  const isMeant = (call: JournalEntry) => call.method === method && call.path === url
  // Holds the application's own request. Because of `times: 1` the copy sent below is not held.
  await application.control('rule', {method, path: url, ...HELD, times: 1})
  // Not awaited here, since it cannot settle while the request is held.
  const outcome = send(action)
  // The copy must not leave before the first request has arrived, or the rule would hold the copy
  // instead.
  await waitFor(async () => expect((await readJournal()).some(isMeant)).toBe(true))
  // The copy carries the authorization of the original, so the service sees the same user twice.
  const {authorization} = (await readJournal()).find(isMeant)!.headers
  const baseURL = application.simulator.address
  // Axios rejects an answer outside the 2xx range, so a copy that is refused ends the test here.
  await axios.request({baseURL, url, method, data, headers: {authorization}})
  // Only now may the held request go on. The copy has been carried out, so the application gets
  // the answer to a change that is already made.
  await application.dropRules()
  return outcome
}

// Once the copy is carried out, the vehicle and the share exist and the current password no longer
// fits, so the service refuses the request that comes second.
test.each(['new vehicle', 'share', 'password'])(
  '%s that is refused because it was sent twice has succeeded',
  async name => {
    await begin()
    expect(await sendTwice(changes[name]!())).toBe('success')
  },
)

// The counterpart of the test above: the same refusals, but with nothing sent twice. They must
// stay errors, or a real conflict would be shown as a success.
test('what existed before is refused', async () => {
  await begin()
  const {vin} = getSortedVehiclesList(state()).find(vehicle => vehicle.vin)!
  const model = {make: 'Honda', name: 'Accord', year: 2021}
  expect(await send(createVehicle({vin, model}))).toBe('error')
  // `begin` has already shared the vehicle with this person.
  expect(await send(share('noor@quorvel.example'))).toBe('error')
  expect(
    await send(changePassword({currentPassword: 'forgotten', newPassword: 'drive-slowly'})),
  ).toBe('error')
})

test('what cannot be looked into is not told as refused', async () => {
  await begin()
  // The password is wrong, so the change is refused, and the request by which the application
  // looks into the refusal fails with 503.
  await application.control('rule', {path: '/authentications/*', status: 503, times: 1})
  const change = changePassword({currentPassword: 'forgotten', newPassword: 'drive-slowly'})
  // Listens before the action is dispatched, so the outcome cannot be missed. The error itself is
  // needed here, which `send` does not give.
  const outcome = new Promise(resolve => onOutcome(change, resolve))
  application.dispatch(change)
  expect(await outcome).toMatchObject({kind: 'error', error: {response: {status: 503}}})
})

/**
 * The requests by which the application looks up whether a change was made. Two of the rules name
 * no method, as they are not limited to GET.
 */
const reads = [{method: 'GET', path: '*'}, {path: '/batch'}, {path: '/authentications/*'}]

// In the first case no change has been answered when the user signs out. In the second the answers
// are lost at once and the reads that follow are held, so the sign-out falls into the search for
// the changes.
test.each([
  {
    name: 'waits for its answer',
    rules: [{path: '*', lost: true, ...HELD}],
    isReached: (calls: Journal) => calls.length >= Object.keys(changes).length,
  },
  {
    name: 'is looked for',
    rules: [{path: '*', lost: true}, ...reads.map(read => ({...read, ...HELD}))],
    isReached: (calls: Journal) => calls.some(({path}) => path.endsWith('/user-authorization')),
  },
])(
  'nothing of a session reaches the next one while each change $name',
  async ({rules, isReached}) => {
    // An earlier test may have left another user signed in.
    application.dispatch(logout())
    await application.control('reset', {})
    const morgan = {email: 'morgan@quorvel.example', password: 'drive-safely'}
    expect(await send(authenticateViaLocalUserLogin(morgan))).toBe('success')
    await begin()
    // Collected while the session lasts, because the state no longer holds these ids after the
    // sign-out.
    const traces = [morgan.email, application.userId, ...getSortedVehicleIdsList(state())]

    // All actions are built before the first is dispatched, since a dispatched change may already
    // alter the state that the others read.
    const made = Object.values(changes).map(change => change())
    for (const rule of rules) await application.control('rule', rule)
    for (const change of made) {
      // Otherwise changes of one record would wait for each other.
      application.dispatch({...change, meta: {...change.meta, records: []}})
    }
    // The sign-out must not come before the changes have reached the stage that this case is
    // about.
    await waitFor(async () => expect(isReached(await readJournal())).toBe(true))

    // Watches from here on, without replacing the method, so that requests made before the
    // sign-out are not counted.
    const call = jest.spyOn(XMLHttpRequest.prototype, 'open')
    application.dispatch(logout())
    // A rule without fault or delay lets the new session through, while the requests of the old
    // one stay held.
    await application.control('rule', {path: '*'})
    const sam = {email: 'sam@quorvel.example', password: 'only-one-car'}
    expect(await send(authenticateViaLocalUserLogin(sam))).toBe('success')
    await application.until(({vehicleRoles}) => vehicleRoles.data)
    // The old requests are let go only when the next user's data is there, which is when a late
    // answer could do harm.
    await application.dropRules()
    // Each pass waits for one round trip to the simulator, which gives the application time to
    // react to late answers and to send something further. The texts only name the passes.
    for (const _ of ['the answers', 'what follows them', 'what follows that']) await readJournal()

    const called = call.mock.calls.map(([method, url]) => `${method} ${new URL(url).pathname}`)
    call.mockRestore()
    // Calls that control the simulator or write logs are left out. `\b` keeps a path such as
    // `/login` in the list, as the word does not end after `log`. Sorting makes the order of
    // arrival irrelevant, and any repeat or search for an old change would appear as an extra
    // entry.
    expect(called.filter(name => !/\/(sim|log)\b/.test(name)).sort()).toEqual([
      'GET /useraccounts',
      'GET /useraccounts/messages',
      'POST /authentications/local-user-login',
    ])
    // Done before the search, so that anything stored on leaving is searched too.
    leaveApplication()
    const kept = JSON.stringify([state(), {...localStorage}])
    // Compares the traces that were found with an empty list, so a failure names what was left
    // behind.
    expect(traces.filter(trace => kept.includes(trace))).toEqual([])
    expect(getAuthorizedUserId(state())).toBe(personId('sam'))
  },
)

// The first password is the one Sam already signs in with, so registering again ends in a session.
// With any other it must fail and leave nobody signed in.
test.each([
  {password: 'only-one-car', outcome: 'success'},
  {password: 'something-else', outcome: 'error'},
])(
  'a registration for an account that exists, with $password: $outcome',
  async ({password, outcome}) => {
    application.dispatch(logout())
    await application.control('reset', {})
    const sam = {firstName: 'Sam', lastName: 'Okafor', email: 'sam@quorvel.example', password}
    expect(await send(createAccount(sam))).toBe(outcome)
    expect(getAuthorizedUserId(state())).toBe(outcome === 'success' ? personId('sam') : undefined)
  },
)

// These start a session of their own.
describe.each([
  {
    name: 'a registration',
    request: async () =>
      createAccount({
        firstName: 'Kim',
        lastName: 'Lee',
        email: 'kim@quorvel.example',
        password: 'a-new-one',
      }),
    email: 'kim@quorvel.example',
  },
  {
    name: 'a password from a mailed link',
    // The token exists only in the mail, so the mail is requested first and the newest one is
    // read. Its link is resolved against the simulator's address, which also allows for a relative
    // one.
    async request() {
      await send(requestPasswordReset('sam@quorvel.example'))
      const {link} = application.simulator.service.data.mails.at(-1)!
      const token = new URL(link, application.simulator.address).searchParams.get('token')!
      return resetPassword({token, password: 'a-new-one'})
    },
    email: 'sam@quorvel.example',
  },
])('$name', ({request, email}) => {
  test.each([
    {
      name: 'that is not answered',
      async sendBadly(action: Action) {
        const {url: path} = (action as RequestAction).payload!.request
        await application.control('rule', {method: 'POST', path, lost: true, times: 1})
        return send(action)
      },
    },
    {name: 'that is refused because it was sent twice', sendBadly: sendTwice},
  ])('$name is known to have succeeded', async ({sendBadly}) => {
    application.dispatch(logout())
    await application.control('reset', {})
    // `request` runs to its end before `sendBadly` is called, so the fault meets the returned
    // action and not the request for the mail.
    expect(await sendBadly(await request())).toBe('success')
    application.dispatch(logout())
    // Signing in afresh shows that the service knows the new password, not just that the
    // application reported success.
    await send(authenticateViaLocalUserLogin({email, password: 'a-new-one'}))
    expect(state().user.data?.email).toBe(email)
  })
})
