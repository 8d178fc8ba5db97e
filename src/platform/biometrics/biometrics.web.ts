import {isIOS} from '../device/operatingSystem'
import {showAlert} from '../dialogs/dialogs'
import {type Biometrics, USER_CANCELLATION} from './biometrics.types'
import {keyStore} from './keyStore'

const algorithm = {
  name: 'RSASSA-PKCS1-v1_5',
  hash: 'SHA-256',
  modulusLength: 2048,
  publicExponent: new Uint8Array([1, 0, 1]),
}

const toBase64 = (buffer: ArrayBuffer) => btoa(String.fromCharCode(...new Uint8Array(buffer)))

/** A page cannot reach a fingerprint sensor: the user confirms with a button instead. */
const confirmWithButton = (promptMessage: string) =>
  new Promise<boolean>(resolve =>
    showAlert(promptMessage, 'A phone asks for your fingerprint or face here.', [
      {text: 'Cancel', style: 'cancel', onPress: () => resolve(false)},
      {text: 'Confirm', onPress: () => resolve(true)},
    ]),
  )

export const biometrics: Biometrics = {
  // Browsers have no cryptography on pages without HTTPS.
  readSensor: async () =>
    window.isSecureContext
      ? {available: true, biometryType: isIOS() ? 'FaceID' : 'Biometrics'}
      : {available: false},
  confirm: async promptMessage =>
    (await confirmWithButton(promptMessage))
      ? {success: true}
      : {success: false, error: USER_CANCELLATION},
  async createKeys() {
    const {privateKey, publicKey} = await crypto.subtle.generateKey(algorithm, false, ['sign'])
    await keyStore.write(privateKey)
    return toBase64(await crypto.subtle.exportKey('spki', publicKey))
  },
  async deleteKeys() {
    await keyStore.remove()
  },
  async sign(promptMessage, payload) {
    const key = await keyStore.read()
    if (!key) throw new Error('This browser holds no key')
    if (!(await confirmWithButton(promptMessage))) return null
    return toBase64(
      await crypto.subtle.sign(algorithm.name, key, new TextEncoder().encode(payload)),
    )
  },
}
