/*
 * Runs the application against a simulated service and reads the lists through the selectors, as
 * the alerts screen would. `send` gives the outcome of a request once awaited; left pending, it
 * lets a test look at the state while the request is under way. Fetching again afterwards shows
 * whether the service has stored what the application already displayed.
 */
import {omit} from 'es-toolkit'

import {signedInApplication} from '../../../test/startSignedIn'
import {abortPendingRequests} from '../requests/actions'
import {fetchUnviewedMessagesCount} from '../vehicles/actions'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {
  archiveAlerts,
  bulkFetchAlertsForAlertsScreen,
  deleteAlert,
  deleteAllAlerts,
  fetchAlerts,
  markViewedWithRelatedBanner,
  unarchiveAlerts,
} from './actions'
import {selectAlert, selectAlertsOfTab} from './selectors'
import {ALERTS_SCREEN_TAB_SOURCES, type AlertsTab} from './sources'

const application = signedInApplication()

test('notifications are pinned, unpinned and deleted, also at once', async () => {
  const {failNext, send, state, vehicleId} = application()
  // `isMoved` is known only to the application and goes once a message is received again, so it
  // would spoil the comparison with a fetched list.
  const tab = (name: AlertsTab) =>
    selectAlertsOfTab(state(), {vehicleId, tab: name}).map(alert => omit(alert, ['isMoved']))
  const fetchAll = () => send(bulkFetchAlertsForAlertsScreen({vehicleId}))
  await fetchAll()
  expect(tab('drive')).toHaveLength(50)
  const {drive: source, all: sources} = ALERTS_SCREEN_TAB_SOURCES
  const older = {vehicleId, archived: false, source, before: tab('drive').at(-1)!._id}
  const newest = tab('drive')
  await send(fetchAlerts(older))
  expect(tab('drive').length).toBeGreaterThan(50)
  expect(tab('drive').slice(0, 50)).toEqual(newest)

  // Changes of one kind that follow each other at once all reach the service.
  const [first, second, third, fourth] = newest
  const messageIds = [first!._id, second!._id]
  const [pinned] = tab('pinned')
  await Promise.all([
    send(archiveAlerts({vehicleId, messageIds: [first!._id]})),
    send(archiveAlerts({vehicleId, messageIds: [second!._id]})),
    send(unarchiveAlerts({vehicleId, messageIds: [pinned!._id]})),
    send(deleteAlert({vehicleId, messageId: third!._id})),
    send(deleteAlert({vehicleId, messageId: fourth!._id})),
  ])
  // Four of the first 50 messages have left the tab, so 40 are sure to be there still and to lie
  // within the newest page.
  const shown = {drive: tab('drive').slice(0, 40), pinned: tab('pinned')}
  expect(shown.pinned.map(({_id}) => _id)).toEqual(expect.arrayContaining(messageIds))
  await fetchAll()
  expect({drive: tab('drive').slice(0, 40), pinned: tab('pinned')}).toEqual(shown)

  const deletion = deleteAllAlerts({vehicleId, sources, alerts: tab('pinned')})
  await failNext('POST', '*/markDeleted')
  // Not awaited yet: the pinned messages must vanish while the request is under way, and come back
  // unchanged when it fails.
  const failing = send(deletion)
  expect(tab('pinned')).toEqual([])
  expect(await failing).toBe('error')
  expect(tab('pinned')).toEqual(shown.pinned)
})

test('older pinned notifications follow when all that were loaded are unpinned, and other vehicles still load', async () => {
  const {control, send, simulator, state, until, vehicleId} = application()
  const pinned = () => selectAlertsOfTab(state(), {vehicleId, tab: 'pinned'}).map(({_id}) => _id)
  const messages = [...simulator.service.data.messages.values()]
  // Pinning everything in the service's own data leaves more pinned messages than one load brings,
  // so some remain once the loaded ones are unpinned.
  for (const message of messages) if (message.vehicleId === vehicleId) message.archived = true
  await send(bulkFetchAlertsForAlertsScreen({vehicleId}))
  const loaded = pinned()

  const other = state().vehicles.sortedVehicleIds!.find(id => id !== vehicleId)!
  // The delay keeps the other vehicle's load under way while unpinning sets off a load for this
  // one. The second must not cancel the first.
  await control('rule', {path: '/batch', delay: 300, times: 1})
  const loading = send(bulkFetchAlertsForAlertsScreen({vehicleId: other}))
  await send(unarchiveAlerts({vehicleId, messageIds: loaded}))
  expect(pinned()).toEqual([])
  // The unpinning saga fetches the lists again after the service has agreed, so older messages
  // turn up a little later.
  await until(() => pinned().length > 0)
  expect(await loading).toBe('success')
})

test('a followed notification is marked viewed, whatever the navigation ends', async () => {
  const {control, dispatch, send, state, until, vehicleId} = application()
  const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
  await control('messages', {user: 'morgan@quorvel.example', vehicleId, count: 1})
  await send(bulkFetchAlertsForAlertsScreen({vehicleId}))
  const {_id: id} = selectAlertsOfTab(state(), {vehicleId, tab: 'drive'})[0]!
  const countNew = () => vehicle().unviewedAlertsCountByType!.drive ?? 0
  await send(fetchUnviewedMessagesCount({vehicleId}))
  // The count has to be read after it was fetched and before the message is followed, or the drop
  // below could not be seen.
  const before = countNew()
  dispatch(markViewedWithRelatedBanner({id, vehicleId}))
  // Navigation aborts pending requests. Coming right after the message is followed, this must not
  // stop the marking.
  dispatch(abortPendingRequests())
  await until(() => countNew() < before)
  // Nobody is looking at a tab here, so the fetched record replaces the local one and `viewed` is
  // the service's own answer.
  await send(fetchAlerts({vehicleId}))
  expect(selectAlert(state(), {vehicleId, alertId: id})!.viewed).toBe(true)
  expect(state().banners.viewedAlerts).toEqual([{id, vehicleId}])
})
