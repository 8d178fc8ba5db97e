import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {noteInput} from '@/platform/presses/userPause'
import {setToken} from '@/state/authorization/actions'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {clearMakerOAuthRequest, setMakerOAuthRequest} from '@/state/makerOAuthRequest/actions'
import {rehydrated} from '@/state/persistence/actions'
import {defineStore, getStore} from '@/state/store'

import {makerOAuthRequestSagas} from './makerOAuthRequestSagas'

test('the question of an integration waits until the user has finished typing', async () => {
  jest.useFakeTimers()
  const show = jest.spyOn(ForwardNavigation, 'showOverlay').mockResolvedValue('shown')
  defineStore(() => createStoreWithTasks(makerOAuthRequestSagas))
  const {dispatch} = getStore()
  dispatch(rehydrated())
  dispatch(setToken('token'))
  const ask = (imei: string) =>
    dispatch(setMakerOAuthRequest({imei, vehicleId: 'V1', oauthClients: []}))

  noteInput()
  ask('1')
  await jest.advanceTimersByTimeAsync(900)
  noteInput()
  await jest.advanceTimersByTimeAsync(900)
  expect(show).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(200)
  expect(show).toHaveBeenCalledTimes(1)

  dispatch(clearMakerOAuthRequest())
  noteInput()
  ask('2')
  dispatch(clearMakerOAuthRequest())
  await jest.advanceTimersByTimeAsync(2000)
  expect(show).toHaveBeenCalledTimes(1)
})
