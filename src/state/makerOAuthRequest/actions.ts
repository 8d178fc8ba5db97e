import {filled, list, needed, or, type Read, record, text} from '../readers'
import {createPlainAction, type RequestMeta} from '../requests/actions'
import {changing} from '../requests/change'

const AnnouncedClient = record({_id: needed(text), name: or(text, ''), logoUrl: text})

/** Integrations that ask for access to the data of a device. Without any there is nothing to ask. */
export const AnnouncedRequest = record({
  imei: needed(text),
  vehicleId: or(text, ''),
  oauthClients: needed(filled(list(AnnouncedClient))),
})

export interface OAuthClient extends Read<typeof AnnouncedClient> {
  /** Whether the user has ticked it. */
  authorized: boolean
  /** Whether the service has given it access, also while others were refused. */
  isGranted?: boolean
}

export interface MakerOAuthRequest extends Read<typeof AnnouncedRequest> {
  oauthClients: readonly OAuthClient[]
}

export const SET_MAKER_OAUTH_REQUEST = 'maker/SET_MAKER_OAUTH_REQUEST'
export const setMakerOAuthRequest =
  createPlainAction<Read<typeof AnnouncedRequest>>(SET_MAKER_OAUTH_REQUEST)

export const UPDATE_MAKER_OAUTH_CLIENT = 'maker/UPDATE_MAKER_OAUTH_CLIENT'
export const updateMakerOAuthClient = createPlainAction<OAuthClient>(UPDATE_MAKER_OAUTH_CLIENT)

export const CLEAR_MAKER_OAUTH_REQUEST = 'maker/CLEAR_MAKER_OAUTH_REQUEST'
export const clearMakerOAuthRequest = createPlainAction(CLEAR_MAKER_OAUTH_REQUEST)

interface Grant {
  imei: string
  oauthClients: readonly Pick<OAuthClient, '_id'>[]
  userId: string
}

export const CREATE_MAKER_DEVICES = 'maker/CREATE_MAKER_DEVICES'
/** Grants the given integrations access to the device. */
export const createMakerDevices = createPlainAction(
  CREATE_MAKER_DEVICES,
  ({imei, oauthClients, userId}: Grant, _meta?: RequestMeta) => ({
    request: {
      url: '/batch',
      method: 'POST',
      data: oauthClients.map(({_id}) => ({
        method: 'POST',
        url: '/maker/devices',
        body: {applicationId: _id, imei, userId},
      })),
    },
  }),
  ({oauthClients}, meta = {}) => ({
    ...changing(oauthClients, {records: [], whenUnanswered: 'giveUp'}),
    ...meta,
  }),
)
