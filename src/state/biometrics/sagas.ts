import {call, put, takeLatest} from 'redux-saga/effects'

import {biometrics} from '@/platform/biometrics/biometrics'
import type {BiometricSensor} from '@/platform/biometrics/biometrics.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {LAUNCHED} from '../app/actions'
import {setBiometricMetadata} from './actions'

export function* biometricsSagas() {
  yield takeLatest(LAUNCHED, readBiometricMetadata)
}

function* readBiometricMetadata() {
  const sensor: BiometricSensor | null = yield call(nullIfItFails, biometrics.readSensor)
  if (sensor) yield put(setBiometricMetadata(sensor))
}
