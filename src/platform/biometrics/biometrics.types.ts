/** An iPhone without a usable sensor has its passcode. */
export type BiometryType = 'TouchID' | 'FaceID' | 'Biometrics' | 'Passcode'

export interface BiometricSensor {
  available: boolean
  /** Absent on phones without anything that could stand for the user. */
  biometryType?: BiometryType
}

export const USER_CANCELLATION = 'User cancellation'

/** The sensor, and a key pair whose private half never leaves the phone and is used behind it. On iOS the
 * passcode of the phone may stand in for the sensor. */
export interface Biometrics {
  readSensor(): Promise<BiometricSensor>
  /** Lets the user confirm who they are. The error is `USER_CANCELLATION` when they would not. */
  confirm(promptMessage: string): Promise<{success: true} | {success: false; error: string}>
  /** Replaces the key pair of this phone; answers with the public key, in base64 on one line. */
  createKeys(): Promise<string>
  deleteKeys(): Promise<void>
  /** Answers with the signature in base64, or null when the user or the sensor refused. Fails when the
   * phone holds no usable key. */
  sign(promptMessage: string, payload: string): Promise<string | null>
}
