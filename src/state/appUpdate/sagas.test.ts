import {showAlert} from '@/platform/dialogs/dialogs'

import {answered} from '../../../test/answered'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {defineStore, getStore} from '../store'
import {checkForAppUpdate} from './actions'
import {appUpdateSagas} from './sagas'

jest.mock('@/platform/dialogs/dialogs')

test('an empty answer to the update check does not prevent the next alert', () => {
  defineStore(() => createStoreWithTasks(appUpdateSagas))
  const action = checkForAppUpdate({platform: 'ios', OSVersion: '18', binaryVersion: '1.0.0'})
  const answer = (content: object) => getStore().dispatch(answered(action, content))

  answer({promptUpdate: null})
  expect(showAlert).not.toHaveBeenCalled()
  answer({promptUpdate: true, forceUpdate: true, storeUrl: 'https://store.example'})
  expect(showAlert).toHaveBeenCalledTimes(1)
})
