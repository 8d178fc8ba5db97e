/*
 * Reads the location permission each time the application becomes active, and switches off the
 * constant display of the device's location if it was denied.
 */
import {call, put} from 'redux-saga/effects'

import {location} from '@/platform/location/location'
import type {LocationPermission} from '@/platform/location/location.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {onAppStateChange} from '../appState/onAppStateChange'
import {setAlwaysShowDeviceLocation} from './actions'

/** The user may have withdrawn the permission in the phone's settings meanwhile. */
export const megaMapSagas = onAppStateChange('active', function* (state) {
  if (state !== 'active') return
  const permission: LocationPermission | null = yield call(nullIfItFails, location.readPermission)
  // Null, when reading failed, and any status other than "denied" leave the switch as it is.
  if (permission?.status === 'denied') yield put(setAlwaysShowDeviceLocation(false))
})
