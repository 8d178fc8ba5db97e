import {type Action, createStatusAction} from '../requests/actions'
import {noRequests} from '../requests/createSlice'
import {
  createPublicKey,
  deletePublicKey,
  resetBma,
  setAllowAutomaticBiometricAuthentication,
} from './actions'
import {biometricAuthenticationReducer} from './reducer'

const reduce = (...actions: Action[]) => actions.reduce(biometricAuthenticationReducer, undefined)!

const notEnrolled = {allowAutomaticBiometricAuthentication: true, data: null, ...noRequests}
const enrol = createPublicKey({publicKey: 'MIIB', email: 'ann@example.com'})
const enrolled = createStatusAction('SUCCESS', {action: enrol, payload: {data: {}}})
const remove = deletePublicKey()
const forbid = setAllowAutomaticBiometricAuthentication(false)

test('an enrolment keeps the address that it was asked for, until the service drops the key', () => {
  expect(reduce(enrol, enrolled).data).toBe('ann@example.com')

  const refused = createStatusAction('ERROR', {action: remove, payload: {message: 'no'}})
  expect(reduce(enrolled, remove, refused).data).toBe('ann@example.com')

  // The screen waits for the success of its own request, so that entry must stay.
  const removed = createStatusAction('SUCCESS', {action: remove, payload: {data: {}}})
  expect(reduce(enrolled, forbid, enrol, remove, removed)).toMatchObject({
    ...notEnrolled,
    successes: [{data: {}, action: remove}],
  })
  expect(reduce(enrolled, forbid, resetBma())).toEqual(notEnrolled)
  // Whoever enables it anew is signed in, and must not be signed in again when he signs out.
  expect(reduce(enrolled, removed, enrolled).allowAutomaticBiometricAuthentication).toBe(false)
})
