import {waitFor} from '@testing-library/react'
import {takeEvery} from 'redux-saga/effects'

import {changeHostState, hostState} from '@/navigation/host/hostState'
import {emptyTree} from '@/navigation/host/model'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'
import {deepLinks} from '@/platform/deepLinks/deepLinks'
import type {DeepLinkEvent} from '@/platform/deepLinks/deepLinks.types'
import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import {push} from '@/platform/push/push'
import type {PushMessage} from '@/platform/push/push.types'
import {launched} from '@/state/app/actions'
import {authenticationSagas} from '@/state/authentication/sagas'
import {setToken} from '@/state/authorization/actions'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {rehydrated} from '@/state/persistence/actions'
import {ABORT_PENDING_REQUESTS, createStatusAction} from '@/state/requests/actions'
import {reconstruct} from '@/state/router/actions'
import {selectOnMap} from '@/state/selectOnMap'
import {defineStore, getStore} from '@/state/store'
import {fetchAccount} from '@/state/user/actions'
import {setSortedVehicleIds} from '@/state/vehicles/actions'

import {answered} from '../../../test/answered'
import {registerApplicationComponents} from '../registry/registerApplicationComponents'
import {registerRemainingComponents} from '../registry/registerRemainingComponents'
import {routerSagas} from './sagas'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

registerApplicationComponents()
registerRemainingComponents()

beforeEach(() => {
  changeHostState({tree: emptyTree})
  defineStore(() => createStoreWithTasks(routerSagas))
  getStore().dispatch(setSortedVehicleIds(['V1', 'V2']))
})

afterEach(() => jest.restoreAllMocks())

const hasReconstructed = () =>
  waitFor(() => expect(getStore().getState().router.hasReconstructed).toBe(true))

/** The screens of the root stack, then those of each modal, from the bottom up. */
function shownScreens() {
  const {root, modals} = hostState().tree
  return [root!, ...modals].map(({screens}) => screens.map(({id}) => id).join(' '))
}

function propsOf(componentId: string) {
  const {data, appInstanceId} = getStore().getState().globalNavigationProps
  return data?.[appInstanceId!]?.[componentId]
}

test.each([
  ['/', ['VehiclesScreen'], 'VehiclesScreen', {vehicleId: 'V1'}],
  ['/V2/', ['VehiclesScreen'], 'VehiclesScreen', {vehicleId: 'V2'}],
  ['/V2/onboard', ['VehiclesScreen'], 'VehiclesScreen', {vehicleId: 'V2'}],
  [
    '/V2/drive/trip-details?time=S',
    ['VehiclesScreen'],
    'TripsBottomSheet',
    {vehicleId: 'V2', time: 'S'},
  ],
  [
    '/V2/battery',
    ['VehiclesScreen', 'BatteryStatusScreen'],
    'BatteryStatusScreen',
    {vehicleId: 'V2'},
  ],
  ['/V2/trouble-codes', ['VehiclesScreen', 'MILScreen'], 'MILScreen', {vehicleId: 'V2'}],
  [
    '/V2/drive/trip-incident?eventId=E7&time=S',
    ['VehiclesScreen', 'IncidentDetectionScreen-E7'],
    'IncidentDetectionScreen-E7',
    {vehicleId: 'V2', eventId: 'E7', time: 'S'},
  ],
  ['/V2/care', ['VehiclesScreen CareScreen'], 'CareScreen', {vehicleId: 'V2'}],
  [
    '/V1/care/C3?vehicleId=V2',
    ['VehiclesScreen CareScreen CareEventScreen'],
    'CareEventScreen',
    {vehicleId: 'V2', careEventId: 'C3'},
  ],
  ['/V2/vehicle/details', ['VehiclesScreen VehicleScreen'], 'VehicleScreen', {vehicleId: 'V2'}],
  [
    '/weather-snapshot/W3',
    ['VehiclesScreen WeatherAlertTimelineScreen'],
    'WeatherAlertTimelineScreen',
    {weatherAlertId: 'W3'},
  ],
  ['/payment-failure', ['VehiclesScreen', 'MyQuorvelAccountScreen'], 'MyQuorvelAccountScreen', {}],
  [
    '/password-new?token=T',
    ['VehiclesScreen', 'AuthenticationScreen', 'RequestPasswordResetScreen ResetPasswordScreen'],
    'ResetPasswordScreen',
    {token: 'T'},
    null,
  ],
  [
    '/invitation?email=a@b.example&invitationShortId=I5',
    ['VehiclesScreen', 'AuthenticationScreen'],
    'AuthenticationScreen',
    {createAccountShown: true, email: 'a@b.example', invitationShortId: 'I5'},
    null,
  ],
])('%s shows %j', async (href, screens, componentId, props, token: string | null = 'token') => {
  if (token) getStore().dispatch(setToken(token))
  getStore().dispatch(reconstruct(href))
  await hasReconstructed()
  expect(shownScreens()).toEqual(screens)
  expect(propsOf(componentId)).toEqual(props)
})

test('the trips of a link do not open over another vehicle, to which the user has gone meanwhile', async () => {
  getStore().dispatch(setToken('token'))
  getStore().dispatch(reconstruct('/V2/drive/trip-details'))
  await hasReconstructed()
  selectOnMap(getStore(), {vehicleId: 'V1'})
  const open = propsOf('VehicleSwitcherCardsBottomSheet')?.onPresented
  if (open instanceof Function) open()
  expect(propsOf('TripsBottomSheet')).toBeUndefined()
})

test('news of a failed payment lies once over the screens that are there, which go on as before', async () => {
  let aborts = 0
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield takeEvery(ABORT_PENDING_REQUESTS, () => {
        aborts += 1
      })
      yield* routerSagas()
    }),
  )
  const {dispatch, getState} = getStore()
  dispatch(setToken('token'))
  const follow = async (href: string) => {
    dispatch(reconstruct(href))
    await hasReconstructed()
    return {aborts, appInstanceId: getState().globalNavigationProps.appInstanceId}
  }
  const before = await follow('/')
  expect(await follow('/payment-failure')).toEqual(before)
  expect(await follow('/payment-failure')).toEqual(before)
  expect(shownScreens()).toEqual(['VehiclesScreen', 'MyQuorvelAccountScreen'])
})

describe.each([
  {name: 'at the start', shows: ['VehiclesScreen']},
  {
    name: 'from within the application',
    stays: '/V2/battery',
    shows: ['VehiclesScreen', 'BatteryStatusScreen'],
  },
])('$name', ({stays, shows}) => {
  beforeEach(async () => {
    jest.mocked(showAlert).mockClear()
    defineStore(() =>
      createStoreWithTasks(function* () {
        yield* authenticationSagas()
        yield* routerSagas()
      }),
    )
    getStore().dispatch(setSortedVehicleIds(['V1', 'V2']))
    getStore().dispatch(setToken('token'))
    if (!stays) return
    getStore().dispatch(reconstruct(stays))
    await hasReconstructed()
  })

  test.each([
    {href: '/invitation?email=a@b.example', leadsTo: 'AuthenticationScreen'},
    {href: '/password-new?token=T', leadsTo: 'RequestPasswordResetScreen ResetPasswordScreen'},
    {href: '/password-new'},
  ])('$href ends no session unasked', async ({href, leadsTo}) => {
    const {dispatch, getState} = getStore()
    dispatch(reconstruct(href))
    await hasReconstructed()
    expect(shownScreens()).toEqual(shows)
    expect(getState().authorization.data).toBe('token')
    expect(showAlert).toHaveBeenCalledTimes(leadsTo ? 1 : 0)
    if (!leadsTo) return

    jest.mocked(showAlert).mock.lastCall![2]!.find(({text}) => text === 'Log Out')!.onPress!()
    await waitFor(() => expect(shownScreens().at(-1)).toBe(leadsTo))
    expect(getState().authorization.data).toBeNull()
  })
})

test('an href that names nothing leads home', async () => {
  jest.spyOn(Logger, 'error').mockReturnValue()
  getStore().dispatch(reconstruct('/a/b/c/d'))
  await hasReconstructed()
  expect(shownScreens()).toEqual(['VehiclesScreen'])
})

test.each([
  {href: '/V9/battery', isSignedIn: true, owned: ['V1', 'V9'], leadsTo: 'BatteryStatusScreen'},
  {href: '/V9/battery', isSignedIn: false, owned: ['V9'], leadsTo: 'BatteryStatusScreen'},
  {href: '/V9/battery', isSignedIn: true, owned: ['V1'], leadsTo: 'VehiclesScreen'},
  {href: '/V1/battery?vehicleId=V9', isSignedIn: true, owned: ['V1'], leadsTo: 'VehiclesScreen'},
])('$href waits until the account shows whose vehicle it names: $owned', async row => {
  const {dispatch, getState} = getStore()
  dispatch(rehydrated())
  if (row.isSignedIn) dispatch(setToken('token'))
  dispatch(reconstruct(row.href))
  await hasReconstructed()
  expect(shownScreens()).toEqual(['VehiclesScreen'])
  expect(getState().authorization.removedVehicleDisplayName).toBeNull()

  if (!row.isSignedIn) {
    await screenHost.showModal({stack: {children: [screen('AuthenticationScreen')]}})
    dispatch(setToken('token'))
    expect(getState().user.loading).toEqual([])
    await screenHost.dismissAllModals()
  }
  await waitFor(() => expect(getState().user.loading).toHaveLength(1))
  const vehicles = row.owned.map(vehicleId => ({vehicleId, role: 'admin'}))
  const [action] = getState().user.loading
  dispatch(answered(action!, {vehicles}))
  dispatch(setSortedVehicleIds(row.owned))
  await waitFor(() => expect(shownScreens().at(-1)).toBe(row.leadsTo))
  const isMissed = row.leadsTo === 'VehiclesScreen'
  expect(getState().authorization.removedVehicleDisplayName).toBe(isMissed ? '' : null)
})

test.each([
  ['/weather-snapshot/W3', 'VehiclesScreen WeatherAlertTimelineScreen'],
  ['/payment-failure', 'MyQuorvelAccountScreen'],
])('%s waits until somebody has signed in', async (href, leadsTo) => {
  const {dispatch} = getStore()
  dispatch(rehydrated())
  dispatch(reconstruct(href))
  await hasReconstructed()
  expect(shownScreens()).toEqual(['VehiclesScreen'])

  await screenHost.showModal({stack: {children: [screen('AuthenticationScreen')]}})
  dispatch(setToken('token'))
  await screenHost.dismissAllModals()
  await waitFor(() => expect(shownScreens().at(-1)).toBe(leadsTo))
})

test.each([
  {name: 'a failed request', ends: ['ERROR'], leadsTo: 'VehiclesScreen'},
  {name: 'one that was aborted', ends: ['ABORT'], leadsTo: 'VehiclesScreen'},
  {name: 'the one that took its place', ends: [], leadsTo: 'BatteryStatusScreen'},
] as const)('$name decides about a link to an unknown vehicle', async ({ends, leadsTo}) => {
  const {dispatch, getState} = getStore()
  dispatch(rehydrated())
  dispatch(setToken('token'))
  dispatch(reconstruct('/V9/battery'))
  await hasReconstructed()
  await waitFor(() => expect(getState().user.loading).toHaveLength(1))
  const [action] = getState().user.loading
  for (const status of ends) dispatch(createStatusAction(status, {action: action!}))

  const later = fetchAccount()
  dispatch(later)
  if (ends.length === 0) dispatch(createStatusAction('ABORT', {action: action!}))
  const vehicles = [{vehicleId: 'V9', role: 'admin'}]
  dispatch(answered(later, {vehicles}))
  dispatch(setSortedVehicleIds(['V9']))
  await new Promise(resolve => setTimeout(resolve))
  await hasReconstructed()
  expect(shownScreens().at(-1)).toBe(leadsTo)
})

test.each([['V1'], ['V9']])(
  'a late answer does not close what the user has opened since: %s',
  async owned => {
    const {dispatch, getState} = getStore()
    dispatch(rehydrated())
    dispatch(setToken('token'))
    dispatch(reconstruct('/V9/battery'))
    await hasReconstructed()
    await waitFor(() => expect(getState().user.loading).toHaveLength(1))
    await screenHost.push('VehiclesScreen', screen('GarageScreen'))

    const [action] = getState().user.loading
    const vehicles = [{vehicleId: owned, role: 'admin'}]
    dispatch(answered(action!, {vehicles}))
    dispatch(setSortedVehicleIds([owned]))
    await new Promise(resolve => setTimeout(resolve))
    expect(shownScreens()).toEqual(['VehiclesScreen GarageScreen'])
    expect(getState().authorization.removedVehicleDisplayName).toBeNull()
  },
)

test('of two hrefs in one moment the later one is shown, in a tree of its own', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-03-05T14:07:09.123Z'))
  getStore().dispatch(reconstruct('/V1/battery'))
  getStore().dispatch(reconstruct('/V2/care'))
  await hasReconstructed()
  expect(shownScreens()).toEqual(['VehiclesScreen CareScreen'])
  expect(getStore().getState().globalNavigationProps.appInstanceId).toBe('2024-03-05T14:07:09.124Z')
})

describe('the first screen', () => {
  const link = (params: DeepLinkEvent['params'], afterMilliseconds = 0) =>
    jest.spyOn(deepLinks, 'subscribe').mockImplementation(listener => {
      const timer = setTimeout(() => listener({error: null, params, uri: null}), afterMilliseconds)
      return () => clearTimeout(timer)
    })
  const opensWith = (url: string | null) =>
    jest.spyOn(deepLinks, 'readInitialUrl').mockResolvedValue(url)
  const notifies = (message: PushMessage | null) =>
    jest.spyOn(push, 'readInitialMessage').mockResolvedValue(message)

  beforeEach(() => {
    jest.useFakeTimers()
    link({})
    opensWith(null)
    notifies(null)
  })
  afterEach(() => jest.useRealTimers())

  async function start() {
    getStore().dispatch(launched())
    await jest.advanceTimersByTimeAsync(2000)
    return shownScreens().at(-1)
  }

  test('is that of the link, of the address or of the notification that started the application', async () => {
    expect(await start()).toBe('VehiclesScreen')
    const message = {data: {href: '/V1/trouble-codes'}}
    notifies(message)
    expect(await start()).toBe('MILScreen')
    expect(getStore().getState().firebaseMessaging.initialNotification).toBe(message)
    opensWith('quorvel:///V1/battery')
    expect(await start()).toBe('BatteryStatusScreen')
    link({href: '/V1/care'}, 1500)
    expect(await start()).toBe('VehiclesScreen CareScreen')
    link({href: '/V1/care'}, 2500)
    expect(await start()).toBe('BatteryStatusScreen')
  })

  test('comes also when the services that might name it fail', async () => {
    const report = jest.spyOn(Logger, 'error').mockReturnValue()
    jest.spyOn(deepLinks, 'subscribe').mockImplementation(listener => {
      setTimeout(() => listener({error: 'no link service', params: {}, uri: null}))
      return () => {}
    })
    jest.spyOn(deepLinks, 'readInitialUrl').mockRejectedValue(new Error('no address'))
    jest.spyOn(push, 'readInitialMessage').mockRejectedValue(new Error('no push service'))
    expect(await start()).toBe('VehiclesScreen')
    expect(report.mock.calls.flat().map(String).sort()).toEqual([
      'Error: no address',
      'Error: no link service',
      'Error: no push service',
    ])
  })
})
