import {isPlainObject, takeWhile} from 'es-toolkit'
import {compile} from 'path-to-regexp'
import type {SagaIterator} from 'redux-saga'
import {call, put, select} from 'redux-saga/effects'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {hostState, onHostStateChange} from '@/navigation/host/hostState'
import {backSteps, type Instance, type Stack, type Tree} from '@/navigation/host/model'
import {screenHost} from '@/navigation/host/screenHost'
import {DEFAULT_COMPONENT_ID, type OpenedComponent, type OpenedStack} from '@/navigation/rootLayout'
import {transitionBottomSheetToSamePointForNewlySelectedVehicle} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import {browserHistory} from '@/platform/browserHistory/browserHistory'
import type {HistoryPlace} from '@/platform/browserHistory/browserHistory.types'
import {Logger} from '@/platform/logger/Logger'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import type {ComponentName} from '@/state/globalNavigationProps/inputs'
import type {RootState} from '@/state/rootReducer'
import {DEFAULT_PATH, reconstruct, reconstructed} from '@/state/router/actions'
import type {RoutePattern} from '@/state/router/parseRoute'
import {selectMapVehicleId} from '@/state/selectOnMap'
import {getStore} from '@/state/store'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {setRootBeneath} from './linkedScreens'
import {beginTree} from './reconstruct'
import {showVehicle} from './vehiclesRoot'

/** Screens with an address of their own. Any other has the address of the screen below it. */
const patterns: Readonly<Record<string, RoutePattern>> = {
  BatteryStatusScreen: '/:vehicleId/battery',
  CareEventScreen: '/:vehicleId/care/:careEventId',
  CareScreen: '/:vehicleId/care',
  MILScreen: '/:vehicleId/trouble-codes',
  VehicleScreen: '/:vehicleId/vehicle/details',
  WeatherAlertTimelineScreen: '/weather-snapshot/:weatherAlertId',
} satisfies Partial<Record<ComponentName, RoutePattern>>

/** These are given secrets that open an account, and the browser would store them. */
const secretScreens: readonly string[] = [
  'ResetPasswordScreen',
  'CreateAccountWithOAuthAuthenticationScreen',
] satisfies ComponentName[]

type KeptStack = OpenedStack & {isAlone: boolean}

function toHistoryPlace(tree: Tree, state: RootState): HistoryPlace {
  const owner = getAuthorizedUserId(state) ?? null
  const subject = selectMapVehicleId(state)
  const depth = backSteps(tree)
  const stacks = keepableStacks(tree, owner)
  const screens = stacks.flatMap(stack => stack.screens)
  const home = subject === null ? DEFAULT_PATH : compile('/:vehicleId/home')({vehicleId: subject})
  const addressed = screens.findLast(({name}) => name in patterns)
  return {
    address: addressed ? compile(patterns[addressed.name]!)({...addressed.passProps}) : home,
    depth,
    subject,
    owner,
    content: JSON.stringify(stacks.map(toLayout)),
  }
}

/** The screens that can be shown again, from the bottom up to the first that cannot. */
function keepableStacks({root, modals}: Tree, owner: string | null): Stack[] {
  const kept: Stack[] = []
  for (const stack of root ? [root, ...modals] : []) {
    const screens = takeWhile(stack.screens, screen => isKeepable(screen, owner))
    if (screens.length > 0) kept.push({...stack, screens})
    if (screens.length < stack.screens.length) break
  }
  return kept
}

const isKeepable = ({name, passProps}: Instance, owner: string | null) =>
  isPlain(passProps) &&
  !secretScreens.includes(name) &&
  // Opening it would end the session. It comes by itself when somebody has to sign in.
  !(name === 'AuthenticationScreen' && owner !== null)

/** Whether a value is still the same after it was stored as JSON. Some screens are given functions. */
const isPlain = (value: unknown): boolean =>
  Array.isArray(value) || isPlainObject(value)
    ? Object.values(value).every(isPlain)
    : value === null || ['undefined', 'string', 'number', 'boolean'].includes(typeof value)

const toLayout = ({id, options, screens, hasTopBar}: Stack) => ({
  isAlone: !hasTopBar,
  stack: {id, options, children: screens.map(toNode)},
})

const toNode = ({id, name, passProps, options}: Instance) => ({
  component: {id, name, passProps, options: isPlain(options) ? options : {}},
})

const readLayouts = ({content}: HistoryPlace): readonly KeptStack[] => JSON.parse(content)

/** Opens the screens of an earlier place, and keeps those that are already open. */
async function showScreens(layouts: readonly KeptStack[]) {
  for (const [at, {isAlone, stack}] of layouts.entries()) {
    const {root, modals} = hostState().tree
    const screens = [root, ...modals][at]?.screens ?? []
    const [bottom] = stack.children
    const common = countCommon(screens, stack.children)
    if (common < Math.max(screens.length, stack.children.length)) {
      await keepModals(common > 0 ? at : at - 1)
    }
    if (common === 0) {
      await ForwardNavigation.showModal(isAlone ? bottom! : {stack})
      continue
    }
    if (common < screens.length) await screenHost.popTo(screens[common - 1]!.id)
    for (const screen of stack.children.slice(common)) {
      await ForwardNavigation.push(bottom!.component.id, screen)
    }
  }
  await keepModals(layouts.length - 1)
}

async function keepModals(count: number) {
  for (const {id} of hostState().tree.modals.slice(count).reverse()) {
    await screenHost.dismissModal(id)
  }
}

function countCommon(screens: readonly Instance[], layouts: readonly OpenedComponent[]): number {
  const other = layouts.findIndex(({component: {id, passProps}}, at) => {
    const shown = screens[at]
    // JSON leaves out members without a value.
    return shown?.id !== id || JSON.stringify(shown.passProps) !== JSON.stringify(passProps)
  })
  return other < 0 ? layouts.length : other
}

/** Records every screen and vehicle that the user opens in the browser's history, once the first screens are
 * there. */
export function recordHistory() {
  const {getState, subscribe} = getStore()
  let recorded: readonly unknown[] = []
  const record = () => {
    const state = getState()
    const {tree} = hostState()
    if (!state.router.hasReconstructed) return
    const seen = [tree.root, tree.modals, selectMapVehicleId(state), getAuthorizedUserId(state)]
    if (seen.every((part, at) => part === recorded[at])) return
    recorded = seen
    browserHistory.setPlace(toHistoryPlace(tree, state))
  }
  onHostStateChange(record)
  subscribe(record)
  browserHistory.onReturn(async place => {
    selectVehicle(place.subject)
    await showScreens(readLayouts(place))
  })
}

function selectVehicle(vehicleId: string | null) {
  const state = getStore().getState()
  const index = getSortedVehicleIdsList(state).indexOf(vehicleId ?? '')
  if (vehicleId === null || index < 0 || vehicleId === selectMapVehicleId(state)) return
  transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId, index})
}

/** After a reload, opens the screens that lay over the map. Returns false when following the address is enough. */
export function* restoreStoredPlace(): SagaIterator<boolean> {
  const place = browserHistory.readStoredPlace()
  const owner: string | undefined = yield select(getAuthorizedUserId)
  if (!place) return false
  if (place.owner !== (owner ?? null)) {
    yield put(reconstruct(DEFAULT_PATH))
    return true
  }
  const layouts = readLayouts(place)
  if (layouts.flatMap(({stack}) => stack.children).length === 1) return false

  yield* beginTree()
  const appInstanceId = yield* showVehicle(place.subject ?? undefined)
  yield* setRootBeneath(appInstanceId, {shownModal: DEFAULT_COMPONENT_ID})
  try {
    yield call(showScreens, layouts)
  } catch (failure) {
    Logger.error(failure)
    return false
  }
  yield put(reconstructed())
  return true
}
