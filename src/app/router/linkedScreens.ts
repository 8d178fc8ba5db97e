import {isUndefined, omitBy} from 'es-toolkit'
import type {SagaIterator} from 'redux-saga'
import {call, put, select} from 'redux-saga/effects'

import {buildGlobalNavigationPropsFromLayout} from '@/navigation/commands/layoutProps'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {
  DEFAULT_COMPONENT_ID,
  getDefaultRootLayout,
  type OpenedComponent,
  screen,
} from '@/navigation/rootLayout'
import {readEmailClaim} from '@/state/authorization/readEmailClaim'
import {
  type InitialIsScreenFocusedData,
  setInitialIsScreenFocusedData,
  setProps,
  shallowMergeGlobalNavigationProps,
} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {PREFERRED_ROUTE_OPTIONS, setPreferredRouteOption} from '@/state/map/actions'
import {selectTheme} from '@/state/theme/selectors'
import {type Theme, type ThemeName, themes} from '@/themes/themes'

import type {RouteHandler} from './routeHandler'
import {chooseVehicle, isStarting, presentOverSwitcherCards, showVehicle} from './vehiclesRoot'
import {withoutSession} from './withoutSession'

export const tripDetails: RouteHandler<'vehicleId'> = {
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

function vehicleScreenInModal(
  name: 'BatteryStatusScreen' | 'MILScreen',
  stackId: string,
): RouteHandler<'vehicleId'> {
  return {
    *onReconstructing({route: {props}}) {
      const {vehicleId} = props
      const appInstanceId = yield* showVehicle(vehicleId)
      yield* setRootBeneath(appInstanceId, {shownModal: stackId})
      yield* showModal(appInstanceId, stackId, screen(name, {vehicleId}))
    },
  }
}

export const onboarding: RouteHandler<'vehicleId'> = {
  *onReconstructing({route: {props}}) {
    yield* showVehicle(props.vehicleId)
    yield call(screenHost.setRoot, getDefaultRootLayout())
  },
}

export const impact: RouteHandler<'vehicleId'> = {
  *onReconstructing({route: {props}}) {
    const {vehicleId, time, eventId} = props
    const stackId = 'IncidentDetectionStack'
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* setRootBeneath(appInstanceId, {shownModal: stackId})
    const options = yield* coloredTopBar('header/impact')
    // Several impacts can be open at a time, each with props of its own.
    const impactScreen = screen(
      'IncidentDetectionScreen',
      {vehicleId, eventId, time},
      options,
      eventId,
    )
    yield* showModal(appInstanceId, stackId, impactScreen)
  },
}

export const care: RouteHandler<'vehicleId'> = {
  *onReconstructing({route: {props}}) {
    const {vehicleId} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* setRoot(appInstanceId, screen('CareScreen', {vehicleId}))
  },
}

export const careEvent: RouteHandler<'vehicleId' | 'careEventId'> = {
  *onReconstructing({route: {props}}) {
    const {vehicleId, careEventId} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* setRoot(
      appInstanceId,
      screen('CareScreen', {vehicleId}),
      screen('CareEventScreen', {vehicleId, careEventId}),
    )
  },
}

export const vehicleDetails: RouteHandler<'vehicleId'> = {
  *onReconstructing({route: {props}}) {
    const {vehicleId} = props
    const appInstanceId = yield* showVehicle(vehicleId)
    yield* setRootBeneath(appInstanceId, {pushedScreen: 'VehicleScreen'})
    const vehicle = screen('VehicleScreen', {vehicleId})
    yield* giveInputs(appInstanceId, [vehicle])
    yield call(screenHost.push, DEFAULT_COMPONENT_ID, vehicle)
  },
}

export const weatherSnapshot: RouteHandler<'weatherAlertId'> = {
  needsSession: true,
  *onReconstructing({route: {props}}) {
    const {weatherAlertId} = props
    const appInstanceId = yield* showVehicle(yield* chooseVehicle(props.vehicleId))
    yield* setRoot(appInstanceId, screen('WeatherAlertTimelineScreen', {weatherAlertId}))
  },
}

export const passwordReset = withoutSession(
  {question: 'Log out to set a new password?', isComplete: ({props}) => Boolean(props.token)},
  function* ({route: {props}}) {
    const appInstanceId: string = yield select(selectAppInstanceId)
    yield* setRootBeneath(appInstanceId, {shownModal: 'AuthenticationStack'})
    yield* startCovered(appInstanceId, 'AuthenticationScreen', {shownModal: 'PasswordResetStack'})
    yield* showModal(appInstanceId, 'AuthenticationStack', screen('AuthenticationScreen'))
    yield* showModal(
      appInstanceId,
      'PasswordResetStack',
      screen('RequestPasswordResetScreen', {email: readEmailClaim(props.token)}),
      screen('ResetPasswordScreen', {token: props.token}),
    )
  },
)

export const invitation = withoutSession(
  {question: 'Log out to create another account?'},
  function* ({route: {props}}) {
    const {email, phone, invitationShortId} = props
    const appInstanceId: string = yield select(selectAppInstanceId)
    yield* setRootBeneath(appInstanceId, {shownModal: 'AuthenticationStack'})
    const inputs = {createAccountShown: true, email, phone, invitationShortId}
    yield* showModal(appInstanceId, 'AuthenticationStack', screen('AuthenticationScreen', inputs))
  },
)

export const paymentFailure: RouteHandler = {
  needsSession: true,
  keepsTree: () => !isStarting(),
  *onReconstructing() {
    if (isStarting()) yield call(screenHost.setRoot, getDefaultRootLayout())
    const options = yield* coloredTopBar('header/payment-failure')
    const appInstanceId: string = yield select(selectAppInstanceId)
    yield* showModal(appInstanceId, undefined, screen('MyQuorvelAccountScreen', {}, options))
  },
}

/** Shows the vehicles screen below another screen that is about to cover it. */
export function* setRootBeneath(appInstanceId: string, by: Cover): SagaIterator<void> {
  yield* startCovered(appInstanceId, DEFAULT_COMPONENT_ID, by)
  yield call(screenHost.setRoot, getDefaultRootLayout())
}

type Cover = Pick<InitialIsScreenFocusedData, 'pushedScreen' | 'shownModal'>

function* startCovered(appInstanceId: string, componentId: string, by: Cover): SagaIterator<void> {
  yield put(
    setInitialIsScreenFocusedData(appInstanceId, componentId, {isScreenFocused: false, ...by}),
  )
}

/** Screens read their inputs during their first render. */
function* giveInputs(
  appInstanceId: string,
  screens: readonly OpenedComponent[],
): SagaIterator<void> {
  const props = buildGlobalNavigationPropsFromLayout({stack: {children: screens}})
  yield put(shallowMergeGlobalNavigationProps(appInstanceId, omitBy(props, isUndefined)))
}

function* setRoot(appInstanceId: string, ...onTop: OpenedComponent[]): SagaIterator<void> {
  yield* giveInputs(appInstanceId, onTop)
  yield call(screenHost.setRoot, getDefaultRootLayout({}, ...onTop))
}

function* showModal(
  appInstanceId: string,
  id: string | undefined,
  ...children: OpenedComponent[]
): SagaIterator<void> {
  yield* giveInputs(appInstanceId, children)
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
