import {createPlainAction, type RequestMeta} from '../requests/actions'
import {changing} from '../requests/change'

export const PERSIST = 'pushNotificationToken/PERSIST'
export const persist = createPlainAction<string>(PERSIST)

export const GIVEN_UP = 'pushNotificationToken/GIVEN_UP'
/** The phone's token has been deleted: no push message reaches the phone any more. */
export const givenUp = createPlainAction(GIVEN_UP)

/** Asks for the stored token to be registered for the signed-in user. */
export const REGISTER = 'pushNotificationToken/REGISTER'
export const register = createPlainAction(REGISTER)

interface PhoneRegistration {
  deviceId: string
  token: string
  /** The operating system's own name. */
  platform: string
}

const PHONE_REGISTRATION_URL = '/notifications/phoneregistration'

const putRegistration = ({deviceId, token, platform}: PhoneRegistration, isActive: boolean) => ({
  url: PHONE_REGISTRATION_URL,
  method: 'PUT',
  data: {regId: token, deviceId, platform: `fcm2_${platform}`, isActive},
})

/** After a quick sign-out and sign-in, the registrations must reach the service in their order. */
const changingRegistration = (phone: PhoneRegistration) =>
  changing([phone], {
    records: ['phone registration'],
    whenUnanswered: 'giveUp',
    isUnasked: true,
  })

export const UPSERT_TOKEN = 'pushNotificationToken/UPSERT_TOKEN'
export const upsertToken = createPlainAction(
  UPSERT_TOKEN,
  (phone: PhoneRegistration) => ({request: putRegistration(phone, true)}),
  changingRegistration,
)

type SessionOptions = Pick<RequestMeta, 'updateAuthToken' | 'useGlobal401ResponseHandler'>

export const DEACTIVATE_TOKEN = 'pushNotificationToken/DEACTIVATE_TOKEN'
/** Sent after a sign-out, with the token of the ended session. */
export const deactivateToken = createPlainAction(
  DEACTIVATE_TOKEN,
  ({authorization, ...phone}: PhoneRegistration & SessionOptions & {authorization: string}) => ({
    request: {...putRegistration(phone, false), headers: {authorization}},
  }),
  ({authorization: _, updateAuthToken, useGlobal401ResponseHandler, ...phone}) => ({
    ...changingRegistration(phone),
    updateAuthToken,
    useGlobal401ResponseHandler,
  }),
)
