import {createPlainAction, type RequestMeta} from '../requests/actions'
import {changing} from '../requests/change'

/** An integration that asks for access to the data of a device. */
export interface OAuthClient {
  _id: string
  name: string
  logoUrl?: string
  /** Whether the user has ticked it. */
  authorized: boolean
  /** Whether the service has given it access, also while others were refused. */
  isGranted?: boolean
}

export interface MakerOAuthRequest {
  imei: string
  oauthClients: readonly OAuthClient[]
  vehicleId: string
}

export type AnnouncedRequest = Omit<MakerOAuthRequest, 'oauthClients'> & {
  oauthClients: readonly Omit<OAuthClient, 'authorized'>[]
}

export const SET_MAKER_OAUTH_REQUEST = 'maker/SET_MAKER_OAUTH_REQUEST'
export const setMakerOAuthRequest = createPlainAction<AnnouncedRequest>(SET_MAKER_OAUTH_REQUEST)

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
