import {Camera} from 'expo-camera'

import type {PermissionStatus} from '../permissions/permissions.types'

export const readCameraPermission = async (): Promise<PermissionStatus> =>
  (await Camera.getCameraPermissionsAsync()).status

export const requestCameraPermission = async (): Promise<PermissionStatus> =>
  (await Camera.requestCameraPermissionsAsync()).status
