/*
 * Checks that announced integrations start unticked even if the message says otherwise, that a
 * grant holds one batch entry for each client, and that no data remains after clearing or arises
 * from a tick without a request.
 */
import type {Action} from '../requests/actions'
import {
  clearMakerOAuthRequest,
  createMakerDevices,
  type OAuthClient,
  setMakerOAuthRequest,
  updateMakerOAuthClient,
} from './actions'
import {makerOAuthRequestReducer} from './reducer'

/**
 * The explicit `undefined` makes the reducer start from its initial state. Without it, `reduce`
 * would take the first action as the state.
 */
const reduce = (...actions: Action[]) => actions.reduce(makerOAuthRequestReducer, undefined)!

const client = (_id: string, authorized: boolean): OAuthClient => ({_id, name: _id, authorized})

test('only the user grants access, and to whom they ticked', () => {
  const oauthClients = [client('a', true), client('b', true)]
  const asked = setMakerOAuthRequest({imei: '1', vehicleId: 'v1', oauthClients})
  const ticked = reduce(asked, updateMakerOAuthClient(client('b', true)))
  expect(ticked.data!.oauthClients).toEqual([client('a', false), client('b', true)])

  const grant = createMakerDevices({imei: '1', userId: 'u1', oauthClients})
  expect(grant.payload!.request.data).toMatchObject([
    {url: '/maker/devices', body: {applicationId: 'a', imei: '1', userId: 'u1'}},
    {url: '/maker/devices', body: {applicationId: 'b', imei: '1', userId: 'u1'}},
  ])
  expect(reduce(asked, grant, clearMakerOAuthRequest()).data).toBeNull()
  expect(reduce(updateMakerOAuthClient(client('a', true))).data).toBeNull()
})
