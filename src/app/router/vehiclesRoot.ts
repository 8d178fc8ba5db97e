import type {SagaIterator} from 'redux-saga'
import {call, put, select} from 'redux-saga/effects'

import {BottomSheetContextRegistry} from '@/components/Sheet/bottomSheetContextRegistry'
import {hostState} from '@/navigation/host/hostState'
import {screenHost} from '@/navigation/host/screenHost'
import {getDefaultRootLayout} from '@/navigation/rootLayout'
import {dissocProps, setProps, updateProps} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {displayMessageComposer} from '@/state/intercom/actions'
import {selectRememberedVehicleId} from '@/state/selectedVehicleId/selectors'
import {selectMapVehicleId, selectOnMap} from '@/state/selectOnMap'
import {getStore} from '@/state/store'
import {selectTheme} from '@/state/theme/selectors'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'
import {type ThemeName, themes} from '@/themes/themes'

import type {RouteHandler} from './routeHandler'

const SWITCHER_SHEET = 'VehicleSwitcherCardsBottomSheet'

export const vehiclesRoot: RouteHandler = {
  *onReconstructing({route: {props}}) {
    yield* showVehicle(yield* chooseVehicle(props.vehicleId))
    if (props.intercom) yield put(displayMessageComposer())
    const theme: ThemeName = yield select(selectTheme)
    const {vehiclesScreenBackgroundColor} = themes[theme]
    yield call(
      screenHost.setRoot,
      getDefaultRootLayout({layout: {componentBackgroundColor: vehiclesScreenBackgroundColor}}),
    )
  },
}

/** Whether there are no screens yet. */
export const isStarting = () => hostState().tree.root === null

/** The vehicle of the link, else the one looked at last, else the first. There may be none at all. */
export function* chooseVehicle(linked: string | undefined): SagaIterator<string | undefined> {
  if (linked) return linked
  const selected: string | null = yield select(selectRememberedVehicleId)
  const sorted: readonly string[] = yield select(getSortedVehicleIdsList)
  return selected ?? sorted[0]
}

/** Makes a vehicle the selected one in the tree that is being built, and answers with that tree's id. */
export function* showVehicle(vehicleId: string | undefined): SagaIterator<string> {
  yield call(selectOnMap, getStore(), {vehicleId})
  return yield select(selectAppInstanceId)
}

/** Opens a sheet over the vehicle cards once, as soon as the cards are there. */
export function* presentOverSwitcherCards(
  appInstanceId: string,
  sheetName: string,
): SagaIterator<void> {
  const vehicleId: string | null = yield select(selectMapVehicleId)
  const onPresented = () => {
    const {dispatch, getState} = getStore()
    dispatch(updateProps(appInstanceId, SWITCHER_SHEET, {onPresented: null}))
    // Meanwhile the user may have gone back to the vehicle that he was looking at.
    const isStillSelected = selectMapVehicleId(getState(), appInstanceId) === vehicleId
    if (isStillSelected) BottomSheetContextRegistry.get(sheetName)?.present()
    else dispatch(dissocProps(appInstanceId, sheetName))
  }
  yield put(setProps(appInstanceId, SWITCHER_SHEET, {onPresented}))
}
