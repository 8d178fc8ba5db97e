import {createPublicKey, generateKeyPairSync, verify, webcrypto} from 'node:crypto'
import {TextEncoder} from 'node:util'

import {showAlert} from '../dialogs/dialogs'
import {biometrics} from './biometrics'
import {withAlgorithm} from './publicKey'

let mockKey: CryptoKey | undefined
jest.mock('./keyStore', () => ({
  keyStore: {
    read: async () => mockKey,
    write: async (key: CryptoKey) => {
      mockKey = key
    },
    remove: async () => {
      mockKey = undefined
    },
  },
}))
jest.mock('../dialogs/dialogs')

const press = (text: string) =>
  jest
    .mocked(showAlert)
    .mockImplementation((_title, _message, buttons) =>
      buttons?.find(button => button.text === text)?.onPress?.(),
    )

/** Checks a signature as the service does, with the public key that it was sent. */
const isSignedWith = (publicKey: string, payload: string, signature: string | null) =>
  verify(
    'sha256',
    Buffer.from(payload),
    createPublicKey({key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki'}),
    Buffer.from(signature ?? '', 'base64'),
  )

beforeAll(() => {
  // jsdom has neither.
  Object.defineProperty(window.crypto, 'subtle', {value: webcrypto.subtle})
  Object.assign(globalThis, {TextEncoder})
})

test('signs with the key whose public half it gave away, behind a confirmation', async () => {
  const publicKey = await biometrics.createKeys()

  press('Confirm')
  const signature = await biometrics.sign('Sign in', 'anna@quorvel.example')
  expect(isSignedWith(publicKey, 'anna@quorvel.example', signature)).toBe(true)

  press('Cancel')
  expect(await biometrics.sign('Sign in', 'anna@quorvel.example')).toBeNull()

  await biometrics.deleteKeys()
  press('Confirm')
  await expect(biometrics.sign('Sign in', 'anna@quorvel.example')).rejects.toThrow()
})

test('the bare key of iOS becomes the key that the service reads', () => {
  const {publicKey} = generateKeyPairSync('rsa', {modulusLength: 2048})
  const bare = publicKey.export({type: 'pkcs1', format: 'der'}).toString('base64')
  const complete = publicKey.export({type: 'spki', format: 'der'}).toString('base64')
  expect(withAlgorithm(bare)).toBe(complete)
  expect(withAlgorithm(complete)).toBe(complete)
})
