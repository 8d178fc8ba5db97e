import {crashReporter} from '@/platform/crash/crash'
import {launching} from '@/state/app/actions'
import {loggedOut} from '@/state/authentication/actions'
import {setToken} from '@/state/authorization/actions'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {rehydrated} from '@/state/persistence/actions'
import {defineStore, getStore} from '@/state/store'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../test/answered'
import {crashReportSagas} from './crashReports'

test('reports that the phone makes itself name the user and the version of the code', async () => {
  const setUser = jest.spyOn(crashReporter, 'setUser')
  const addMetadata = jest.spyOn(crashReporter, 'addMetadata')
  defineStore(() => createStoreWithTasks(crashReportSagas))
  const {dispatch} = getStore()
  dispatch(launching())
  dispatch(rehydrated())
  dispatch(setToken(`e30.${btoa(JSON.stringify({userId: 'u1'}))}.`))
  const localUser = {name: 'Anna Berg', email: 'anna@quorvel.example'}
  dispatch(answered(fetchAccount(), {localUser}))
  dispatch(loggedOut(null))
  await new Promise(resolve => setTimeout(resolve))
  expect(setUser.mock.calls).toEqual([
    [{id: 'u1'}],
    [{id: 'u1', email: 'anna@quorvel.example', name: 'Anna Berg'}],
  ])
  expect(addMetadata).toHaveBeenCalledWith('app', 'codeBundleId', expect.stringMatching(/\+/))
})
