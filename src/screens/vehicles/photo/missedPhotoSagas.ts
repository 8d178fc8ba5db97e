import type {SagaIterator} from 'redux-saga'
import {call, select, take} from 'redux-saga/effects'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {DEFAULT_COMPONENT_ID, screen} from '@/navigation/rootLayout'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {photoLibrary} from '@/platform/photos/photoLibrary'
import type {MissedPhoto} from '@/platform/photos/photoLibrary.types'
import {RECONSTRUCTED} from '@/state/router/actions'
import {getStore} from '@/state/store'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {uploadPhoto} from './uploadPhoto'
import {openCropper} from './useVehiclePhoto'

/** Goes on with a photo that the user has picked while Android had ended the application. */
export function* missedPhotoSagas(): SagaIterator<void> {
  yield take(RECONSTRUCTED)
  const photo: MissedPhoto | null = yield call(nullIfItFails, photoLibrary.takeMissed)
  const owned: readonly string[] = yield select(getSortedVehicleIdsList)
  if (photo && owned.includes(photo.subject)) yield call(nullIfItFails, () => goOnWith(photo))
}

async function goOnWith({path, subject: vehicleId}: MissedPhoto) {
  await ForwardNavigation.push(DEFAULT_COMPONENT_ID, screen('VehicleScreen', {vehicleId}))
  await openCropper(path, image => getStore().dispatch(uploadPhoto({vehicleId, image})))
}
