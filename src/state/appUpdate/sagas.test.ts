import {showAlert} from '@/platform/dialogs/dialogs'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {createStatusAction} from '../requests/actions'
import {defineStore, getStore} from '../store'
import {checkForAppUpdate, type UpdateCheck} from './actions'
import {appUpdateSagas} from './sagas'

jest.mock('@/platform/dialogs/dialogs')

test('an empty answer to the update check does not prevent the next alert', () => {
  defineStore(() => createStoreWithTasks(appUpdateSagas))
  const action = checkForAppUpdate({platform: 'ios', OSVersion: '18', binaryVersion: '1.0.0'})
  const answer = (data: UpdateCheck | null) =>
    getStore().dispatch(createStatusAction('SUCCESS', {action, payload: {data}}))

  answer(null)
  expect(showAlert).not.toHaveBeenCalled()
  answer({promptUpdate: true, forceUpdate: true, storeUrl: 'https://store.example'})
  expect(showAlert).toHaveBeenCalledTimes(1)
})
