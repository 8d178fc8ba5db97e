import type {SagaIterator} from 'redux-saga'
import {call, put, select} from 'redux-saga/effects'
import type {ComponentNode, ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {DEFAULT_COMPONENT_ID, getDefaultRootLayout, screen} from '@/navigation/rootLayout'
import {logout} from '@/state/authentication/actions'
import {
  type InitialIsScreenFocusedData,
  setInitialIsScreenFocusedData,
  setProps,
} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {PREFERRED_ROUTE_OPTIONS, setPreferredRouteOption} from '@/state/map/actions'
import {selectTheme} from '@/state/theme/selectors'
import {type Theme, type ThemeName, themes} from '@/themes/themes'
import type {RouteHandler} from './routeHandler'
import {chooseVehicle, presentOverSwitcherCards, showVehicle} from './vehiclesRoot'

export const tripDetails: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {vehicleId, time, routeOption} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* presentOverSwitcherCards(appInstanceId, 'TripsBottomSheet')
    if (routeOption === 'speedLimits') {
      yield put(setPreferredRouteOption(PREFERRED_ROUTE_OPTIONS.speedLimit))
    }
    yield put(setProps(appInstanceId, 'TripsBottomSheet', {vehicleId, time}))
    yield call(screenHost.setRoot, getDefaultRootLayout())
  },
}

export const batteryStatus = vehicleScreenInModal('BatteryStatusScreen', 'BatteryStatusStack')

export const troubleCodes = vehicleScreenInModal('MILScreen', 'MILStack')

function vehicleScreenInModal(name: string, stackId: string): RouteHandler {
  return {
    *onReconstructing({route: {props}}) {
      const {vehicleId} = props
      const appInstanceId = yield* showVehicle(vehicleId)
      yield* setRootBeneath(appInstanceId, {shownModal: stackId})
      yield put(setProps(appInstanceId, name, {vehicleId}))
      yield* showModal(stackId, screen(name))
    },
  }
}

export const onboarding: RouteHandler = {
  *onReconstructing({route: {props}}) {
    yield* showVehicle(props.vehicleId)
    yield call(screenHost.setRoot, getDefaultRootLayout())
  },
}

export const impact: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {vehicleId, time, eventId} = props
    const name = 'IncidentDetectionScreen'
    const stackId = 'IncidentDetectionStack'
    // Several impacts can be open at a time, each with props of its own.
    const id = `${name}-${eventId}`
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* setRootBeneath(appInstanceId, {shownModal: stackId})
    yield put(setProps(appInstanceId, id, {vehicleId, eventId, time}))
    const options = yield* coloredTopBar('header/impact')
    yield* showModal(stackId, {component: {name, id, options}})
  },
}

export const care: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {vehicleId} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield put(setProps(appInstanceId, 'CareScreen', {vehicleId}))
    yield call(screenHost.setRoot, getDefaultRootLayout({}, 'CareScreen'))
  },
}

export const careEvent: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {vehicleId, careEventId} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield put(setProps(appInstanceId, 'CareScreen', {vehicleId}))
    yield put(setProps(appInstanceId, 'CareEventScreen', {vehicleId, careEventId}))
    yield call(screenHost.setRoot, getDefaultRootLayout({}, 'CareScreen', 'CareEventScreen'))
  },
}

export const vehicleDetails: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {vehicleId} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* setRootBeneath(appInstanceId, {pushedScreen: 'VehicleScreen'})
    yield put(setProps(appInstanceId, 'VehicleScreen', {vehicleId}))
    yield call(screenHost.push, DEFAULT_COMPONENT_ID, screen('VehicleScreen'))
  },
}

export const weatherSnapshot: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {weatherAlertId} = props
    const appInstanceId = yield* showVehicle(yield* chooseVehicle(props.vehicleId))
    yield put(setProps(appInstanceId, 'WeatherAlertTimelineScreen', {weatherAlertId}))
    yield call(screenHost.setRoot, getDefaultRootLayout({}, 'WeatherAlertTimelineScreen'))
  },
}

export const passwordReset: RouteHandler = {
  *onReconstructing({route: {props}}) {
    yield put(logout())
    const appInstanceId: string = yield select(selectAppInstanceId)
    yield* setRootBeneath(appInstanceId, {shownModal: 'AuthenticationStack'})
    yield* startCovered(appInstanceId, 'AuthenticationScreen', {shownModal: 'PasswordResetStack'})
    yield* showModal('AuthenticationStack', screen('AuthenticationScreen'))
    yield put(setProps(appInstanceId, 'ResetPasswordScreen', {token: props.token}))
    yield* showModal(
      'PasswordResetStack',
      screen('RequestPasswordResetScreen'),
      screen('ResetPasswordScreen'),
    )
  },
}

export const invitation: RouteHandler = {
  *onReconstructing({route: {props}}) {
    const {email, phone, invitationShortId} = props
    yield put(logout())
    const appInstanceId: string = yield select(selectAppInstanceId)
    yield* setRootBeneath(appInstanceId, {shownModal: 'AuthenticationStack'})
    yield put(
      setProps(appInstanceId, 'AuthenticationScreen', {
        createAccountShown: true,
        email,
        phone,
        invitationShortId,
      }),
    )
    yield* showModal('AuthenticationStack', screen('AuthenticationScreen'))
  },
}

/** Later links lay the account page over the tree that is there. */
let hasShownPaymentFailure = false

export const paymentFailure: RouteHandler = {
  *onReconstructing() {
    const isFirst = !hasShownPaymentFailure
    hasShownPaymentFailure = true
    if (isFirst) yield call(screenHost.setRoot, getDefaultRootLayout())
    const options = yield* coloredTopBar('header/payment-failure')
    yield* showModal(undefined, screen('MyQuorvelAccountScreen', options))
  },
}

/** Shows the vehicles screen where another screen is about to cover it. */
function* setRootBeneath(appInstanceId: string, by: Cover): SagaIterator<void> {
  yield* startCovered(appInstanceId, DEFAULT_COMPONENT_ID, by)
  yield call(screenHost.setRoot, getDefaultRootLayout())
}

type Cover = Pick<InitialIsScreenFocusedData, 'pushedScreen' | 'shownModal'>

function* startCovered(appInstanceId: string, componentId: string, by: Cover): SagaIterator<void> {
  yield put(
    setInitialIsScreenFocusedData(appInstanceId, componentId, {isScreenFocused: false, ...by}),
  )
}

function* showModal(id: string | undefined, ...children: ComponentNode[]): SagaIterator<void> {
  yield call(screenHost.showModal, {stack: {id, children}})
}

function* coloredTopBar(
  color: 'header/impact' | 'header/payment-failure',
): SagaIterator<ScreenOptions> {
  const name: ThemeName = yield select(selectTheme)
  const theme: Theme = themes[name]
  return {
    topBar: {background: {color: theme[color]}},
    layout: {componentBackgroundColor: theme.vehiclesScreenBackgroundColor},
  }
}
